import { useState } from 'react';
import { View } from 'react-native';
import { Loading } from '#/components/page/Loading';
import { WebView } from '#/device/webView';
import { readRecord } from '#/utils/readRecord';

/** Free space below the text. */
const BOTTOM_SPACE = 120;

/** Renders a contract's HTML at its full height, so that it scrolls together with the content around it. */
export function ContractText({ html }: { html: string }) {
  const [height, setHeight] = useState(100);
  const [isLoaded, setIsLoaded] = useState(false);
  const onMessage = (text: string) =>
    setHeight((before) => Number.parseInt(String(readRecord(text)?.data), 10) || before);
  return (
    <View style={{ height: height + BOTTOM_SPACE }}>
      <WebView source={{ html, script }} hasFullHeight onMessage={onMessage} onLoad={() => setIsLoaded(true)} />
      {!isLoaded && <Loading />}
    </View>
  );
}

const script = `const postHeight = () => ReactNativeWebView.postMessage(JSON.stringify({ data: document.body.scrollHeight }));
postHeight();
addEventListener('load', postHeight);`;
