import { showMessage } from './dialogs.ts';
import { element } from './dom.ts';

type Ad = { placementId?: string; adWidth: number; adHeight: number };
type Send = (event: string, payload: { message?: string; height?: number }) => void;

/** The greatest height of an ad. As on a phone, an ad is often lower than the screen has asked for. */
const TALLEST = 120;

/** Shows an ad in a feed. `send` reports its events to the screens. */
export function showFeedAd({ adHeight }: Ad, send: Send) {
  const height = Math.min(adHeight, TALLEST);
  const open = () => {
    send('onAdClicked', {});
    void showMessage('广告', '这里是广告的页面。');
  };
  const close = () => {
    ad.remove();
    send('onAdClosed', {});
  };
  const ad = element(
    'div',
    { class: 'ad', style: `height: ${height}px` },
    element('button', { class: 'content', click: open }, element('b', {}, '周末亲子乐园'), '两大一小，立减五十'),
    element('small', {}, '广告'),
    element('button', { class: 'close', 'aria-label': '关闭广告', click: close }, '×'),
  );
  setTimeout(() => {
    send('onAdLoaded', {});
    send('onSizeChange', { height });
    send('onAdDidShow', {});
  }, 100);
  return ad;
}
