import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { type ClockinRecord, likeApi, submitDetailApi, submitListApi } from '#/screens/babyTask/requests/checkIns';
import { Analytics } from '#/services/analytics/Analytics';

/** Whether the user likes a check-in, and how many do. */
export function useLike({
  clockinId,
  isLike = 0,
  likeNum = 0,
}: Pick<ClockinRecord, 'clockinId' | 'isLike' | 'likeNum'>) {
  const { updateCache } = useAnswerCache();
  const isLiked = isLike === 1;
  // Each cached response has its own count: a newer one may already include this like.
  const applyLike = (checkIn: ClockinRecord) =>
    checkIn.clockinId === clockinId && (checkIn.isLike === 1) === isLiked
      ? { ...checkIn, isLike: isLiked ? 0 : 1, likeNum: (checkIn.likeNum ?? 0) + (isLiked ? -1 : 1) }
      : checkIn;

  const toggle = useAction(() => likeApi({ clockinId, status: isLiked ? 2 : 1 }), {
    success: isLiked ? '已取消点赞' : '点赞成功',
    updatesCache: () => {
      updateCache(submitListApi, applyLike);
      updateCache(submitDetailApi, applyLike);
    },
    next: () =>
      Analytics.track('homework_details_interactiveData', { interaction_type: isLiked ? '取消点赞' : '点赞' }),
  });
  return { isLiked, count: likeNum, toggle: toggle.run };
}
