import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { isCurrentRoot, toast, useRootView } from '#/kit';
import { isAnyRootVisible } from '#/services/analytics/bridge';
import { blockedReason } from '#/services/pageRequests';
import { reportTask } from '#/services/reportTask';
import { AdPosition, getAdId, useAdvertisementStore } from '#/store/useAdvertisementStore';
import { userStore } from '#/store/userStore';
import {
  giveUpVideo,
  type Listener,
  loadVideo,
  prepareVideo,
  showVideo,
  type VideoAd,
  type VideoWord,
} from './rewardedVideo';
import { rewardsOf } from './rewardsOf';

/** The tasks that are done by watching a video: the ad's position, and how long to wait until a video is ready. */
const videos = {
  video_task: { position: AdPosition.videoTask, every: 400, questions: 150, settings: {} },
  get_tiktok_coupon: { position: AdPosition.couponTask, every: 400, questions: 150, settings: {} },
  video_award_rank: { position: AdPosition.flowerTasks, every: 400, questions: 150, settings: {} },
  sign_up: { position: AdPosition.flowerTasks, every: 200, questions: 300, settings: {} },
  video: {
    position: AdPosition.flowerTasks,
    every: 500,
    questions: 11,
    settings: { userIdKey: 'test_user_id', userDataKey: 'test_user_data' },
  },
};

export type VideoTaskId = keyof typeof videos;

/** How long the SDK may load a video before the first check whether it is ready, in ms. */
const HEAD_START = 500;
/** How long the SDK may take to start, in ms. */
const START_TIME = 5000;
const NO_VIDEO = '暂时没有可看的视频，请稍后再试';

/** Finishes a task by a video. `signNumb` is the missed day for which the video makes up. */
export function useRewardedVideo(taskId: VideoTaskId, signNumb?: number) {
  const { position, settings, ...pace } = videos[taskId];
  const [isWaiting, setIsWaiting] = useState(false);
  const [listener] = useState<Listener>(() => ({ isLoaded: false }));
  useEffect(() => {
    void startAds();
    return () => giveUpVideo(listener);
  }, [listener]);

  const navigation = useNavigation();
  const root = useRootView();
  const isWanted = () => navigation.isFocused() && isCurrentRoot(root) && isAnyRootVisible();
  const user = userStore();

  /** `ask` can show a dialog, which the user answers while the video loads. */
  const watch = async (ask = () => pause(HEAD_START)) => {
    if (isWaiting) return;
    // If the host has switched to another child meanwhile, that child would get the flowers.
    const objection = blockedReason({ url: '', method: 'post' }, { user });
    if (objection) return toast.middle(objection);
    setIsWaiting(true);
    const agrees = ask();
    const ad = await findAd();
    if (ad) prepareVideo(listener, ad);
    const outcome = !(await agrees)
      ? 'left'
      : ad
        ? await showVideo(listener, ad, { ...pace, isWanted, hear: earn(ad) })
        : 'none';
    setIsWaiting(false);
    if (outcome === 'none') toast.middle(NO_VIDEO);
  };

  const findAd = async (): Promise<VideoAd | undefined> => {
    await Promise.race([startAds(), pause(START_TIME)]);
    const { spaceId, sceneId } = getAdId(position);
    return spaceId ? { spaceId, sceneId: sceneId ?? '', position, settings } : undefined;
  };

  const earn = (ad: VideoAd) => {
    const rewardOf = rewardsOf(taskId);
    return async (word: VideoWord) => {
      if (word === 'playFailed') toast.middle(NO_VIDEO);
      const task = rewardOf(word);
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
