import { StyleSheet, View } from 'react-native';
import { Title } from '#/components/page/Title';
import { Card, Empty, Picture, Text } from '#/kit';
import { deviceWidth, px } from '#/theme';
import type { Plan } from './plan';
import type { PlanActivity } from './requests';

/** The activities of one day, or the plan's pictures, which are for the whole week. */
export function PlanView({ plan, dayIndex }: { plan: Plan; dayIndex: number }) {
  if (plan.type === 2)
    return plan.pictures.map((uri, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a plan may have the same picture twice
      <Picture key={`${index} ${uri}`} uri={uri} width={deviceWidth} label={`活动图片${index + 1}`} />
    ));
  if (plan.days.length !== 7) return null;
  return <Day activities={plan.days[dayIndex] ?? []} />;
}

function Day({ activities }: { activities: PlanActivity[] }) {
  const isFree = activities.every(({ content }) => !content);
  return (
    <Card style={styles.card}>
      {isFree ? (
        <View style={{ height: px(200) }}>
          <Empty emptyText="今日没有活动" />
        </View>
      ) : (
        activities.map(({ name, content }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: activities have no id, and two may share a name
          <View key={index}>
            <Title name={name ?? ''} />
            <Text variant="p1" color={content ? 'gray500' : 'gray300'} style={styles.text}>
              {content || '没有活动'}
            </Text>
          </View>
        ))
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { margin: px(12), paddingVertical: px(8), paddingHorizontal: 0 },
  text: { paddingHorizontal: px(16), paddingBottom: px(12) },
});
