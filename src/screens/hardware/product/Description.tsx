import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { ImagePreview } from '#/components/media/ImagePreview';
import { WebView } from '#/device/webView';
import { readRecord } from '#/utils/readRecord';
import { descriptionPage, descriptionScript } from './descriptionPage';

/** A product's description, as a web page at its full height. A tap on a picture opens the preview. */
export function Description({ html }: { html: string }) {
  const source = useMemo(() => ({ html: descriptionPage(html), script: descriptionScript }), [html]);
  const [images, setImages] = useState<{ url: string }[]>([]);
  const [height, setHeight] = useState(0);
  const onMessage = (text: string) => {
    const { type, data } = readRecord(text) ?? {};
    if (type === 'getImages') setImages((JSON.parse(String(data)) as string[]).map((url) => ({ url })));
    if (type === 'height') setHeight(Number.parseInt(String(data), 10) || 0);
    if (type === 'viewImage' && images[Number(data)])
      ImagePreview.show({ images, currentIndex: Number(data), download: true });
  };
  return (
    <View style={{ height: Math.max(height + 40, 100) }}>
      <WebView source={source} onMessage={onMessage} hasFullHeight />
    </View>
  );
}
