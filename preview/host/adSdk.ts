import type { Modules } from './calls.ts';
import { element } from './dom.ts';
import { emit, resume } from './rootViews.ts';

/** Simulates the ad SDK. Its rewarded videos are films of the media host. `showFeedAd` shows the ads in a feed. */
export function simulatedAdSdk(mediaUrl: string): NonNullable<Modules[string]> {
  const loaded = new Set<string>();
  return {
    setDebugLog: () => {},
    async getVersion() {
      return '1';
    },
    async setConsentLevel() {},
    async getConsentLevel() {
      return 0;
    },
    async getArea() {
      return 0;
    },
    showConsentDialog: () => {},
    async start() {},
    loadRewardedVideo(placementId: string) {
      setTimeout(() => {
        if (placementId) loaded.add(placementId);
        sendEvent(placementId ? 'loaded' : 'loadFailed');
      }, 100);
    },
    async isRewardedVideoReady(placementId: string) {
      return loaded.has(placementId);
    },
    showRewardedVideo(placementId: string) {
      if (loaded.delete(placementId)) playFilm(`${mediaUrl}/production/films/kite.mp4`);
      else sendEvent('playFailed');
    },
  };
}

const sendEvent = (event: string) => void emit('rewarded_video', event);

/** Covers the whole phone, as the SDK's own page does. Closing the video before its end earns no reward. */
function playFilm(src: string) {
  const film = element('video', {
    src,
    autoplay: true,
    muted: true,
    playsinline: true,
    loop: true,
    click: () => sendEvent('clicked'),
  });
  const button = (text: string, click: () => void) => element('button', { click }, text);
  const close = button('关闭广告', () => {
    page.remove();
    sendEvent('closed');
    resume();
  });
  const again = button('再看一个', () => {
    again.remove();
    sendEvent('rewardedAgain');
  });
  const end = button('看完广告', () => {
    end.replaceWith(again);
    sendEvent('playEnded');
    sendEvent('rewarded');
  });
  const page = element('section', { class: 'film', 'aria-label': '激励视频' }, film, element('footer', {}, end, close));
  document.body.append(page);
  sendEvent('playStarted');
}
