import { useState } from 'react';
import { View } from 'react-native';
import { Loading } from '#/components/page/Loading';
import { WebView } from '#/device/webView';
import { readRecord } from '#/utils/readRecord';

/** Free space below the text. */
const SPARE = 120;

/** Renders a contract's HTML at its full height, so that it scrolls together with the content around it. */
export function ContractText({ html }: { html: string }) {
  const [height, setHeight] = useState(100);
  const [isThere, setIsThere] = useState(false);
  const hear = (text: string) => setHeight((before) => Number.parseInt(String(readRecord(text)?.data), 10) || before);
  return (
    <View style={{ height: height + SPARE }}>
      <WebView source={{ html, script }} isWhole onMessage={hear} onLoad={() => setIsThere(true)} />
      {!isThere && <Loading />}
    </View>
  );
}

const script = `const tell = () => ReactNativeWebView.postMessage(JSON.stringify({ data: document.body.scrollHeight }));
tell();
addEventListener('load', tell);`;
