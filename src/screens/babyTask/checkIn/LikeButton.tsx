import { Icon, Pressable, Text } from '#/kit';
import type { ClockinRecord } from '#/screens/babyTask/requests/checkIns';
import { px, themeColors } from '#/theme';
import { useLike } from './useLike';

/** Likes a check-in, or takes the like back. */
export function LikeButton(checkIn: Pick<ClockinRecord, 'clockinId' | 'isLike' | 'likeNum'>) {
  const { isLiked, count, toggle } = useLike(checkIn);
  return (
    <Pressable
      aria-label={isLiked ? '取消点赞' : '点赞'}
      hitSlop={10}
      onPress={toggle}
      style={{ flexDirection: 'row', alignItems: 'center', gap: px(4) }}
    >
      <Icon name={isLiked ? 'heart-fill' : 'heart'} size={px(20)} color={isLiked ? '#ef4444' : themeColors.gray300} />
      <Text variant="p2" color="gray300">
        {count}
      </Text>
    </Pressable>
  );
}
