import { navigate } from '#/components/navigation/navigate';
import { ListCard } from '#/components/page/ListCard';
import { Text } from '#/kit';
import { abstractOf } from '#/screens/approval/abstractOf';
import type { ReviewItem } from '#/screens/approval/requests';
import { parseTime } from '#/utils/dates';

/** A join application; a tap opens the screen to correct it and decide on it. */
export function ListItem({ item }: { item: ReviewItem }) {
  const { bizId, title, time, status, remark } = item;
  const { type } = abstractOf<{ type: number }>(item);
  return (
    <ListCard onPress={() => navigate('ContactStack', { screen: 'CheckUserEditScreen', params: { bizId, type } })}>
      <Text variant="p1" numberOfLines={2}>
        {title}
      </Text>
      <Text variant="p4" color="gray300">
        {parseTime(time, '{y}-{m}-{d} {h}:{i}')}
      </Text>
      {status === 3 && (
        <Text variant="p4" color="dangerColor">
          {remark}
        </Text>
      )}
    </ListCard>
  );
}
