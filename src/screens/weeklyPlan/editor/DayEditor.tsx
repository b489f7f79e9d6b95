import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Pressable, Text, toast } from '#/kit';
import type { PlanActivity } from '#/screens/weeklyPlan/requests';
import { px, themeColors } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { ActivityCard } from './ActivityCard';
import { askName } from './askName';

type Props = {
  activities: PlanActivity[];
  /** Pass a stable function: a new one on each keystroke would re-render every card. */
  onChange: (change: (activities: PlanActivity[]) => PlanActivity[]) => void;
};

const MAX_ACTIVITIES = 10;

/** The editor for the activities of one day. */
export function DayEditor({ activities, onChange }: Props) {
  const change = useCallback(
    (index: number, edit?: Partial<PlanActivity>) =>
      onChange((before) =>
        before.flatMap((activity, other) => (other !== index ? activity : edit ? { ...activity, ...edit } : [])),
      ),
    [onChange],
  );
  const add = async () => {
    if (activities.length >= MAX_ACTIVITIES) return toast.middle(`最多只能添加${MAX_ACTIVITIES}个活动`);
    const name = await askName('添加活动项目');
    if (name) onChange((before) => [...before, { name, content: '' }]);
  };

  const keys = keysOf(activities.map(({ name }) => name));
  return (
    <View style={styles.cards}>
      {activities.map((activity, index) => (
        <ActivityCard key={keys[index]} index={index} activity={activity} onChange={change} />
      ))}
      <Pressable style={styles.add} onPress={add}>
        <Icon name="plus" size={px(18)} color={themeColors.accentText} />
        <Text variant="p1" color="accentText">
          添加一项
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: px(12), padding: px(12) },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(6),
    height: px(48),
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
});
