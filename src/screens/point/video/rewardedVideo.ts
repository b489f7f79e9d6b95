import { DeviceEventEmitter } from 'react-native';
import { NativeAdSdk } from '#/services/native/NativeAdSdk';

/** The SDK's events for a video: see `NativeAdSdk`. */
export type VideoWord =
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
export type Listener = { isLoaded: boolean };

type Search = {
  /** The time between two checks whether a video is ready, in ms. */
  every: number;
  /** The number of checks. */
  questions: number;
  /** Whether the user still waits for the video. */
  isWanted: () => boolean;
  /** Called with the SDK's events once the video is shown. */
  hear: (word: VideoWord) => void;
};

/** "left": the user has gone on to something else. */
type Outcome = 'shown' | 'none' | 'left';

// The SDK's events don't say to which button they belong. Loading events are for the button that was pressed last; events of a
// playing video are for the button whose video was shown last, even if they come late.
let pressed: Listener | undefined;
let hearShown: Search['hear'] | undefined;
let search: { owner: Listener; end: (outcome: Outcome) => void } | undefined;

DeviceEventEmitter.addListener('rewarded_video', (word: VideoWord) => {
  if (pressed && word === 'loaded') pressed.isLoaded = true;
  if (pressed && (word === 'playStarted' || word === 'closed')) pressed.isLoaded = false;
  hearShown?.(word);
});

/** Starts to load a video for a button, and ends the search for another button's video. */
export function prepareVideo(owner: Listener, ad: VideoAd) {
  search?.end('left');
  pressed = owner;
  setTimeout(() => loadVideo(ad), 100);
}

export const loadVideo = ({ spaceId, settings, position }: VideoAd) =>
  attempt(() => NativeAdSdk?.loadRewardedVideo(spaceId, JSON.stringify(settings), position));

/** Shows the video as soon as it is ready. */
export function showVideo(
  owner: Listener,
  { spaceId, sceneId }: VideoAd,
  { every, questions, isWanted, hear }: Search,
) {
  if (pressed !== owner) return Promise.resolve<Outcome>('left');
  return new Promise<Outcome>((resolve) => {
    let asked = 0;
    const look = async () => {
      if (!isWanted()) return own.end('left');
      if (asked === questions) return own.end('none');
      asked += 1;
      const isReady = await attempt(() => NativeAdSdk?.isRewardedVideoReady(spaceId));
      if (!isReady || !owner.isLoaded || search !== own) return;
      if (!isWanted()) return own.end('left');
      hearShown = hear;
      void attempt(() => NativeAdSdk?.showRewardedVideo(spaceId, sceneId));
      own.end('shown');
    };
    const timer = setInterval(look, every);
    const own = {
      owner,
      end(outcome: Outcome) {
        clearInterval(timer);
        if (search === own) search = undefined;
        resolve(outcome);
      },
    };
    search = own;
  });
}

/** Ends the search of a button that has unmounted. */
export function giveUpVideo(owner: Listener) {
  if (pressed === owner) pressed = undefined;
  if (search?.owner === owner) search.end('left');
}

/** Returns undefined if the SDK throws: then there is no video. */
async function attempt<Answer>(call: () => Answer) {
  try {
    return await call();
  } catch {
    return undefined;
  }
}
