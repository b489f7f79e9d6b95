import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card, Icon, Pressable, Text, TextArea } from '#/kit';
import type { PlanActivity } from '#/screens/weeklyPlan/requests';
import { px, themeColors } from '#/theme';
import { askName } from './askName';

type Props = {
  activity: PlanActivity;
  index: number;
  /** Without `edit`, the activity is deleted. */
  onChange: (index: number, edit?: Partial<PlanActivity>) => void;
};

/** One activity of a day: its name, and what is done. */
export const ActivityCard = memo(function ActivityCard({ activity, index, onChange }: Props) {
  const rename = async () => {
    const name = await askName('修改活动名称', 18);
    if (name) onChange(index, { name });
  };
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text variant="h2" numberOfLines={2} style={styles.name}>
          {activity.name}
        </Text>
        <Pressable aria-label={`修改${activity.name}的名称`} style={styles.button} onPress={rename}>
          <Icon name="pencil-simple" size={px(20)} color={themeColors.gray400} />
        </Pressable>
        <Pressable aria-label={`删除${activity.name}`} style={styles.button} onPress={() => onChange(index)}>
          <Icon name="trash" size={px(20)} color={themeColors.gray400} />
        </Pressable>
      </View>
      <TextArea
        aria-label={activity.name}
        placeholder="请输入活动内容"
        value={activity.content}
        onChangeText={(content) => onChange(index, { content })}
        maxLength={200}
        counter
        boxed
      />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { paddingTop: 0 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: px(48), marginRight: px(-12) },
  name: { flex: 1, marginVertical: px(6) },
  button: { width: px(44), height: px(44), alignItems: 'center', justifyContent: 'center' },
});
