import { create } from 'zustand';
import { useAction } from '#/components/requests/useAction';
import { type ClockinRecord, likeApi } from '#/screens/babyTask/requests/checkIns';
import { Analytics } from '#/services/analytics/Analytics';
import { accountKey, userStore } from '#/store/userStore';

/**
 * What users have done since the app began: the feed and the check-in's own page show the same, also when a row has been
 * out of sight. It holds over what the platform had answered by then, and gives way to any other answer.
 */
const useOwnLikes = create<Record<string, { over: string; isLiked: boolean; count: number }>>()(() => ({}));

/** Whether the user likes a check-in, and how many do. */
export function useLike({
  clockinId,
  isLike = 0,
  likeNum = 0,
}: Pick<ClockinRecord, 'clockinId' | 'isLike' | 'likeNum'>) {
  const name = `${userStore(accountKey)} ${clockinId}`;
  const over = `${isLike} ${likeNum}`;
  const own = useOwnLikes((likes) => likes[name]);
  const { isLiked, count } = own?.over === over ? own : { isLiked: isLike === 1, count: likeNum };

  const toggle = useAction(() => likeApi({ clockinId, status: isLiked ? 2 : 1 }), {
    success: isLiked ? '已取消点赞' : '点赞成功',
    next: () => {
      Analytics.track('homework_details_interactiveData', { interaction_type: isLiked ? '取消点赞' : '点赞' });
      useOwnLikes.setState({ [name]: { over, isLiked: !isLiked, count: count + (isLiked ? -1 : 1) } });
    },
  });
  return { isLiked, count, toggle: toggle.run };
}
