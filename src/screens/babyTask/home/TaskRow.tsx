/*
 * Lays out a task for both the parents' and the staff's lists: cover, title with its category, the
 * caller's own lines and an optional mark at the end. The caller decides what a tap does and which
 * of the two end slots it fills.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, Text } from '#/kit';
import { Cover } from '#/screens/babyTask/Cover';
import type { BabyTask } from '#/screens/babyTask/requests/tasks';
import { hairlineWidth, linesFor, px, themeColors, unitWidth } from '#/theme';

/**
 * `Pick` asks for just these four fields, so a row accepts different task types as long as they
 * have them.
 */
type Props = {
  task: Pick<BabyTask, 'title' | 'templateCateName' | 'cover' | 'needClockinNum'>;
  onPress: () => void;
  /** Lines under the title. */
  children: ReactNode;
  /** At the end of the row. A tap on `mark` opens the task, a tap on `action` doesn't. */
  mark?: ReactNode;
  action?: ReactNode;
};

/** How a task looks in lists. */
export function TaskRow({ task, onPress, children, mark, action }: Props) {
  const { title, templateCateName, cover, needClockinNum } = task;
  // The cover's label follows the number of days: 1 gives "单次打卡", 3 gives "连续打卡".
  return (
    <View role="group" style={styles.row}>
      <Pressable onPress={onPress} style={styles.task}>
        <Cover uri={cover} label={needClockinNum > 1 ? '连续打卡' : '单次打卡'} />
        <View style={styles.texts}>
          <Text variant="p1" fontWeight="bold" numberOfLines={linesFor(1)}>
            {templateCateName && `${templateCateName}｜`}
            {title}
          </Text>
          {children}
        </View>
        {mark && <View style={styles.mark}>{mark}</View>}
      </Pressable>
      {action && <View style={styles.mark}>{action}</View>}
    </View>
  );
}

/** The line between two rows. */
export const TaskLine = () => <View style={styles.line} />;

/**
 * The vertical padding belongs to `task`, not `row`, so that the area that reacts to a tap has the
 * row's full height. `mark` has a fixed width, which keeps marks of different sizes aligned down
 * the list.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(10), marginHorizontal: 30 * unitWidth },
  task: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(10), paddingVertical: px(14) },
  line: { height: hairlineWidth, marginHorizontal: 30 * unitWidth, backgroundColor: themeColors.gray100 },
  texts: { flex: 1, gap: px(4) },
  mark: { width: 110 * unitWidth, alignItems: 'center' },
});
