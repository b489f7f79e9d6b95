import { WebView } from '#/device/webView';
import { html } from '#/utils/html';

type Props = { url: string; onLoad: () => void; onFail: () => void };

/** A picture at its own size, but no wider than the page. Two fingers zoom it. */
export const PictureView = ({ url, onLoad, onFail }: Props) => (
  <WebView
    source={{ html: String(html`${style}<img src="${url}" alt="图片">`), script }}
    onMessage={(text) => (text === 'shown' ? onLoad() : onFail())}
    onFail={() => onFail()}
  />
);

const style = html`<style>
  body { display: grid; place-items: center; min-height: 100vh; margin: 0; }
  img { max-width: 100%; }
</style>`;

const script = `document.images[0].decode()
  .then(() => 'shown', () => 'failed')
  .then((outcome) => ReactNativeWebView.postMessage(outcome));`;
