import { StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/page/BottomBar';
import { Button } from '#/kit';
import type { Plan } from '#/screens/weeklyPlan/plan';
import { px } from '#/theme';

type Props = {
  /** undefined until it has loaded: then the bar looks as for a text plan, and its buttons do nothing. */
  plan?: Plan;
  dayIndex: number;
  isSaving: boolean;
  onSave: () => void;
  onCopyDay: () => void;
  onSaveAndNext: () => void;
};

/** The bar at the bottom of the editor, with the buttons for the plan. */
export function SaveBar({ plan, dayIndex, isSaving, onSave, onCopyDay, onSaveAndNext }: Props) {
  const isText = !plan || plan.type === 1;
  const hasDayBefore = dayIndex > 0 && (!plan || Boolean(plan.days[dayIndex - 1]?.length));
  return (
    <BottomBar>
      <View style={styles.row}>
        {isText && hasDayBefore && (
          <Button type="secondary" title="复制前一天" style={styles.button} onPress={plan && onCopyDay} />
        )}
        <Button
          title="保存"
          // If it is the only button, it is as high as in other bars.
          size={isText ? 'default' : 'large'}
          loading={isSaving}
          style={[styles.button, { flexGrow: 1, flexShrink: 0 }]}
          onPress={plan && onSave}
        />
        {isText && dayIndex < 6 && (
          <Button type="secondary" title="保存并跳转下一天" style={styles.button} onPress={plan && onSaveAndNext} />
        )}
      </View>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px(8) },
  button: { flexShrink: 1, paddingHorizontal: px(8) },
});
