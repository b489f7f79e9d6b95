import { useState } from 'react';
import { useAction } from '#/components/requests/useAction';
import { Icon, Pressable, Text } from '#/kit';
import { type ClockinRecord, likeApi } from '#/screens/babyTask/requests/checkIns';
import { Analytics } from '#/services/analytics/Analytics';
import { px, themeColors } from '#/theme';

type Props = Pick<ClockinRecord, 'clockinId' | 'isLike' | 'likeNum'>;

/** Likes a check-in, or takes the like back. It shows what the user has done until the check-in is read anew. */
export function LikeButton({ clockinId, isLike = 0, likeNum = 0 }: Props) {
  const read = `${isLike} ${likeNum}`;
  const [shown, setShown] = useState({ read, isLiked: isLike === 1, count: likeNum });
  if (shown.read !== read) setShown({ read, isLiked: isLike === 1, count: likeNum });
  const { isLiked, count } = shown;

  const toggle = useAction(() => likeApi({ clockinId, status: isLiked ? 2 : 1 }), {
    success: isLiked ? '已取消点赞' : '点赞成功',
    next: () => {
      Analytics.track('homework_details_interactiveData', { interaction_type: isLiked ? '取消点赞' : '点赞' });
      setShown({ read, isLiked: !isLiked, count: count + (isLiked ? -1 : 1) });
    },
  });
  return (
    <Pressable
      aria-label={isLiked ? '取消点赞' : '点赞'}
      hitSlop={10}
      onPress={toggle.run}
      style={{ flexDirection: 'row', alignItems: 'center', gap: px(4) }}
    >
      <Icon name={isLiked ? 'heart-fill' : 'heart'} size={px(20)} color={isLiked ? '#ef4444' : themeColors.gray300} />
      <Text variant="p2" color="gray300">
        {count}
      </Text>
    </Pressable>
  );
}
