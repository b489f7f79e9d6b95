import { DeviceEventEmitter } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { cancelVideo, prepareVideo, showVideo, type VideoEvent } from './rewardedVideo';
import { rewardsOf } from './rewardsOf';

const sdk = vi.hoisted(() => ({
  loadRewardedVideo: vi.fn(),
  isRewardedVideoReady: vi.fn(),
  showRewardedVideo: vi.fn(),
}));
vi.mock('#/services/native/NativeAdSdk', () => ({ NativeAdSdk: sdk }));

const ad = { spaceId: 'space', sceneId: 'scene', position: 6, settings: {} };
const sendEvents = (...events: VideoEvent[]) => {
  for (const event of events) DeviceEventEmitter.emit('rewarded_video', event);
};

/** Presses a button that waits for a video. Returns the events that the button gets, and how its search has ended. */
function press(canShow = () => true) {
  const button = { isLoaded: false, received: [] as VideoEvent[], outcome: '' };
  prepareVideo(button, ad);
  const onEvent = (event: VideoEvent) => button.received.push(event);
  void showVideo(button, ad, { interval: 500, maxChecks: 3, canShow, onEvent }).then((outcome) => {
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
  sendEvents('loaded');
  await vi.advanceTimersByTimeAsync(500);
  expect(sdk.showRewardedVideo.mock.calls).toEqual([['space', 'scene']]);
  expect(first.outcome).toBe('shown');

  sendEvents('playStarted', 'closed');
  const second = press();
  sendEvents('rewarded', 'loaded');
  expect(first.received).toEqual(['playStarted', 'closed', 'rewarded', 'loaded']);
  await vi.advanceTimersByTimeAsync(500);
  sendEvents('rewarded');
  expect(second.received).toEqual(['rewarded']);
});

test.each([
  ['none', 'no video is ready', () => {}],
  ['left', 'another button is pressed', () => press()],
  ['left', 'the button disappears', (button: ReturnType<typeof press>) => cancelVideo(button)],
])('waiting for a video ends as "%s" when %s', async (outcome, _, interrupt) => {
  sdk.isRewardedVideoReady.mockRejectedValue(new Error('The SDK has not started'));
  const button = press();
  interrupt(button);
  await vi.advanceTimersByTimeAsync(2000);
  expect(button.outcome).toBe(outcome);
  expect(sdk.showRewardedVideo).not.toHaveBeenCalled();
});

test('no video opens if another page has opened while the SDK was checking for a video', async () => {
  let isInFront = true;
  const button = press(() => isInFront);
  sendEvents('loaded');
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
  ['video', 'rewarded rewardedAgain rewardedAgain closed', 'video video_award_more video_award_more'],
  ['video_task', 'playEnded closed', ''],
  ['sign_up', 'rewarded', ''],
  ['sign_up', 'rewarded closed', 'sign_up'],
  ['sign_up', 'closed rewarded closed', 'sign_up'],
] as const)('in the task %s, the SDK events "%s" finish the tasks "%s"', (taskId, events, tasks) => {
  const rewardOf = rewardsOf(taskId);
  const finished = events.split(' ').map((event) => rewardOf(event as VideoEvent));
  expect(finished.filter(Boolean).join(' ')).toBe(tasks);
});
