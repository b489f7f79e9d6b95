import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { isCurrentRoot, toast, useRootView } from '#/kit';
import { isAnyRootVisible } from '#/services/analytics/bridge';
import { blockedReason } from '#/services/pageRequests';
import { reportTask } from '#/services/reportTask';
import { AdPosition, getAdId, useAdvertisementStore } from '#/store/useAdvertisementStore';
import { userStore } from '#/store/userStore';
import {
  cancelVideo,
  loadVideo,
  prepareVideo,
  showVideo,
  type VideoAd,
  type VideoButton,
  type VideoEvent,
} from './rewardedVideo';
import { rewardsOf } from './rewardsOf';

/** The tasks that are done by watching a video: the ad's position, and how long to wait until a video is ready. */
const videos = {
  video_task: { position: AdPosition.videoTask, interval: 400, maxChecks: 150, settings: {} },
  get_tiktok_coupon: { position: AdPosition.couponTask, interval: 400, maxChecks: 150, settings: {} },
  video_award_rank: { position: AdPosition.flowerTasks, interval: 400, maxChecks: 150, settings: {} },
  sign_up: { position: AdPosition.flowerTasks, interval: 200, maxChecks: 300, settings: {} },
  video: {
    position: AdPosition.flowerTasks,
    interval: 500,
    maxChecks: 11,
    settings: { userIdKey: 'test_user_id', userDataKey: 'test_user_data' },
  },
};

export type VideoTaskId = keyof typeof videos;

/** How long the SDK may load a video before the first check whether it is ready, in ms. */
const LOADING_TIME = 500;
/** How long the SDK may take to start, in ms. */
const SDK_START_TIME = 5000;
const NO_VIDEO = '暂时没有可看的视频，请稍后再试';

/** Finishes a task by a video. `signNumb` is the missed day for which the video makes up. */
export function useRewardedVideo(taskId: VideoTaskId, signNumb?: number) {
  const { position, settings, ...timing } = videos[taskId];
  const [isWaiting, setIsWaiting] = useState(false);
  const [button] = useState<VideoButton>(() => ({ isLoaded: false }));
  useEffect(() => {
    void startAds();
    return () => cancelVideo(button);
  }, [button]);

  const navigation = useNavigation();
  const root = useRootView();
  const canShow = () => navigation.isFocused() && isCurrentRoot(root) && isAnyRootVisible();
  const user = userStore();

  /** `ask` can show a dialog, which the user answers while the video loads; false stops it. */
  const watch = async (ask = () => pause(LOADING_TIME)) => {
    if (isWaiting) return;
    // If the host has switched to another child meanwhile, that child would get the flowers.
    const reason = blockedReason({ url: '', method: 'post' }, { user });
    if (reason) return toast.middle(reason);
    setIsWaiting(true);
    const agreement = ask();
    const ad = await findAd();
    if (ad) prepareVideo(button, ad);
    const outcome = !(await agreement)
      ? 'left'
      : ad
        ? await showVideo(button, ad, { ...timing, canShow, onEvent: reportRewards(ad) })
        : 'none';
    setIsWaiting(false);
    if (outcome === 'none') toast.middle(NO_VIDEO);
  };

  const findAd = async (): Promise<VideoAd | undefined> => {
    await Promise.race([startAds(), pause(SDK_START_TIME)]);
    const { spaceId, sceneId } = getAdId(position);
    return spaceId ? { spaceId, sceneId: sceneId ?? '', position, settings } : undefined;
  };

  const reportRewards = (ad: VideoAd) => {
    const rewardOf = rewardsOf(taskId);
    return async (event: VideoEvent) => {
      if (event === 'playFailed') toast.middle(NO_VIDEO);
      const task = rewardOf(event);
      if (!task) return;
      const score = await reportTask(task, task === taskId ? { signNumb } : {});
      if (score !== undefined) void loadVideo(ad); // preloads the next video
    };
  };

  return { watch, isWaiting };
}

/** If the SDK fails to start, the next press tries again. */
const startAds = () =>
  useAdvertisementStore
    .getState()
    .initTopOnSDK()
    .catch(() => {});

const pause = (time: number) => new Promise<boolean>((resolve) => setTimeout(() => resolve(true), time));
