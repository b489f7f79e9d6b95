import { DeviceEventEmitter } from 'react-native';
import { NativeAdSdk } from '#/services/native/NativeAdSdk';

/** What the SDK says of a video: see `NativeAdSdk`. */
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

/** What a button has been told of the videos that were loaded for it. */
export type Listener = { isLoaded: boolean };

type Search = {
  /** Between two questions whether a video is ready, in ms. */
  every: number;
  /** How many are asked. */
  questions: number;
  /** Whether the user still waits for it. */
  isWanted: () => boolean;
  /** Hears what becomes of the video once it shows. */
  hear: (word: VideoWord) => void;
};

/** "left": the user has gone on to something else. */
type Outcome = 'shown' | 'none' | 'left';

// The SDK has one voice for the whole app. What it says of loading is for the button that was pressed last; what it says of a
// showing is for the button whose video was shown last, however late it comes.
let pressed: Listener | undefined;
let hearShown: Search['hear'] | undefined;
let search: { owner: Listener; end: (outcome: Outcome) => void } | undefined;

DeviceEventEmitter.addListener('rewarded_video', (word: VideoWord) => {
  if (pressed && word === 'loaded') pressed.isLoaded = true;
  if (pressed && (word === 'playStarted' || word === 'closed')) pressed.isLoaded = false;
  hearShown?.(word);
});

/** Begins to load a video for a button, and gives up looking for another one's. */
export function prepareVideo(owner: Listener, ad: VideoAd) {
  search?.end('left');
  pressed = owner;
  setTimeout(() => loadVideo(ad), 100);
}

export const loadVideo = ({ spaceId, settings, position }: VideoAd) =>
  attempt(() => NativeAdSdk?.loadRewardedVideo(spaceId, JSON.stringify(settings), position));

/** Shows the video as soon as there is one. */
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

/** For a button that has gone. */
export function giveUpVideo(owner: Listener) {
  if (pressed === owner) pressed = undefined;
  if (search?.owner === owner) search.end('left');
}

/** A host whose SDK fails has no video. */
async function attempt<Answer>(call: () => Answer) {
  try {
    return await call();
  } catch {
    return undefined;
  }
}
