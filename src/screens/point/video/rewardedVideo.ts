import { DeviceEventEmitter } from 'react-native';
import { NativeAdSdk } from '#/services/native/NativeAdSdk';

/** The SDK's events for a video: see `NativeAdSdk`. */
export type VideoEvent =
  | 'loaded'
  | 'loadFailed'
  | 'playStarted'
  | 'playFailed'
  | 'clicked'
  | 'playEnded'
  | 'rewarded'
  | 'rewardedAgain'
  | 'closed';

export type VideoAd = { spaceId: string; sceneId: string; position: number; settings: object };

/** A button that shows videos, and whether a video has been loaded for it. */
export type VideoButton = { isLoaded: boolean };

type Search = {
  /** The time between two checks whether a video is ready, in ms. */
  interval: number;
  /** The number of checks. */
  maxChecks: number;
  /** Whether the page of the button is still in front; otherwise the video doesn't open. */
  canShow: () => boolean;
  /** Called with the SDK's events once the video is shown. */
  onEvent: (event: VideoEvent) => void;
};

/** "left": the user has gone on to something else. */
type Outcome = 'shown' | 'none' | 'left';

// The SDK's events don't say to which button they belong. Loading events are for the button that was pressed last; events of a
// playing video are for the button whose video was shown last, even if they come late.
let pressedButton: VideoButton | undefined;
/** The `onEvent` of the video that was shown last. */
let onShownVideoEvent: Search['onEvent'] | undefined;
let currentSearch: { button: VideoButton; end: (outcome: Outcome) => void } | undefined;

DeviceEventEmitter.addListener('rewarded_video', (event: VideoEvent) => {
  if (pressedButton && event === 'loaded') pressedButton.isLoaded = true;
  if (pressedButton && (event === 'playStarted' || event === 'closed')) pressedButton.isLoaded = false;
  onShownVideoEvent?.(event);
});

/** Starts to load a video for a button, and ends the search for another button's video. */
export function prepareVideo(button: VideoButton, ad: VideoAd) {
  currentSearch?.end('left');
  pressedButton = button;
  setTimeout(() => loadVideo(ad), 100);
}

export const loadVideo = ({ spaceId, settings, position }: VideoAd) =>
  attempt(() => NativeAdSdk?.loadRewardedVideo(spaceId, JSON.stringify(settings), position));

/** Shows the video as soon as it is ready. */
export function showVideo(
  button: VideoButton,
  { spaceId, sceneId }: VideoAd,
  { interval, maxChecks, canShow, onEvent }: Search,
) {
  if (pressedButton !== button) return Promise.resolve<Outcome>('left');
  return new Promise<Outcome>((resolve) => {
    let checks = 0;
    const check = async () => {
      if (!canShow()) return search.end('left');
      if (checks === maxChecks) return search.end('none');
      checks += 1;
      const isReady = await attempt(() => NativeAdSdk?.isRewardedVideoReady(spaceId));
      if (!isReady || !button.isLoaded || currentSearch !== search) return;
      if (!canShow()) return search.end('left');
      onShownVideoEvent = onEvent;
      void attempt(() => NativeAdSdk?.showRewardedVideo(spaceId, sceneId));
      search.end('shown');
    };
    const timer = setInterval(check, interval);
    const search = {
      button,
      end(outcome: Outcome) {
        clearInterval(timer);
        if (currentSearch === search) currentSearch = undefined;
        resolve(outcome);
      },
    };
    currentSearch = search;
  });
}

/** Ends the search of a button that has unmounted. */
export function cancelVideo(button: VideoButton) {
  if (pressedButton === button) pressedButton = undefined;
  if (currentSearch?.button === button) currentSearch.end('left');
}

/** Returns undefined if the SDK throws: then there is no video. */
async function attempt<Answer>(call: () => Answer) {
  try {
    return await call();
  } catch {
    return undefined;
  }
}
