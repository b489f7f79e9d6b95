import { DeviceEventEmitter } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { giveUpVideo, prepareVideo, showVideo, type VideoWord } from './rewardedVideo';
import { rewardsOf } from './rewardsOf';

const sdk = vi.hoisted(() => ({
  loadRewardedVideo: vi.fn(),
  isRewardedVideoReady: vi.fn(),
  showRewardedVideo: vi.fn(),
}));
vi.mock('#/services/native/NativeAdSdk', () => ({ NativeAdSdk: sdk }));

const ad = { spaceId: 'space', sceneId: 'scene', position: 6, settings: {} };
const says = (...words: VideoWord[]) => {
  for (const word of words) DeviceEventEmitter.emit('rewarded_video', word);
};

/** Presses a button that waits for a video. Returns the events that the button gets, and how its search has ended. */
function press(isWanted = () => true) {
  const button = { isLoaded: false, heard: [] as VideoWord[], outcome: '' };
  prepareVideo(button, ad);
  const hear = (word: VideoWord) => button.heard.push(word);
  void showVideo(button, ad, { every: 500, questions: 3, isWanted, hear }).then((outcome) => {
    button.outcome = outcome;
  });
  return button;
}

beforeEach(() => {
  vi.useFakeTimers();
  for (const method of Object.values(sdk)) method.mockReset();
  sdk.isRewardedVideoReady.mockResolvedValue(true);
});

test('a video opens once it has loaded, and its button gets the events until the next video opens', async () => {
  const first = press();
  await vi.advanceTimersByTimeAsync(500);
  expect(sdk.loadRewardedVideo).toHaveBeenCalledWith('space', '{}', 6);
  expect(sdk.showRewardedVideo).not.toHaveBeenCalled();
  says('loaded');
  await vi.advanceTimersByTimeAsync(500);
  expect(sdk.showRewardedVideo.mock.calls).toEqual([['space', 'scene']]);
  expect(first.outcome).toBe('shown');

  says('playStarted', 'closed');
  const second = press();
  says('rewarded', 'loaded');
  expect(first.heard).toEqual(['playStarted', 'closed', 'rewarded', 'loaded']);
  await vi.advanceTimersByTimeAsync(500);
  says('rewarded');
  expect(second.heard).toEqual(['rewarded']);
});

test.each([
  ['none', 'no video comes', () => {}],
  ['left', 'another button is pressed', () => press()],
  ['left', 'the button goes', (button: ReturnType<typeof press>) => giveUpVideo(button)],
])('waiting for a video ends as "%s" when %s', async (outcome, _, happen) => {
  sdk.isRewardedVideoReady.mockRejectedValue(new Error('The SDK has not started'));
  const button = press();
  happen(button);
  await vi.advanceTimersByTimeAsync(2000);
  expect(button.outcome).toBe(outcome);
  expect(sdk.showRewardedVideo).not.toHaveBeenCalled();
});

test('no video opens if another page has opened while the SDK was checking for a video', async () => {
  let isInFront = true;
  const button = press(() => isInFront);
  says('loaded');
  sdk.isRewardedVideoReady.mockImplementation(async () => {
    isInFront = false;
    return true;
  });
  await vi.advanceTimersByTimeAsync(500);
  expect(button.outcome).toBe('left');
  expect(sdk.showRewardedVideo).not.toHaveBeenCalled();
});

test.each([
  ['video', 'rewarded closed', 'video'],
  ['video', 'closed rewarded rewarded', 'video'],
  ['video', 'rewarded rewardedAgain closed', 'video video_award_more'],
  ['video_task', 'playEnded closed', ''],
  ['sign_up', 'rewarded', ''],
  ['sign_up', 'rewarded closed', 'sign_up'],
  ['sign_up', 'closed rewarded closed', 'sign_up'],
] as const)('in the task %s, the SDK events "%s" finish the tasks "%s"', (taskId, words, tasks) => {
  const rewardOf = rewardsOf(taskId);
  const finished = words.split(' ').map((word) => rewardOf(word as VideoWord));
  expect(finished.filter(Boolean).join(' ')).toBe(tasks);
});
