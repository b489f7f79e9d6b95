import { StyleSheet, View } from 'react-native';
import type { Route, TabBarProps } from 'react-native-tab-view';
import { TabBar, Text } from '#/kit';
import { themeColors, unitWidth } from '#/theme';
import { type DateType, DayMonthSwitch } from './DayMonthSwitch';

type Props<Tab extends Route> = TabBarProps<Tab> & {
  /** Shows a line under the active tab. */
  borderBottom?: boolean;
  /** Shows the day/month switch at the right end. */
  hasDate?: boolean;
  dateType?: DateType;
  onDateType?: (type: DateType) => void;
};

/** The tabs at the top of the attendance screens. */
export function TabBarCustom<Tab extends Route>({
  borderBottom = false,
  hasDate = false,
  dateType,
  onDateType,
  ...props
}: Props<Tab>) {
  return (
    <View style={styles.row}>
      <View style={hasDate ? styles.besideSwitch : styles.wide}>
        <TabBar
          {...props}
          style={styles.bar}
          indicatorStyle={borderBottom ? { backgroundColor: themeColors.primary200 } : { height: 0 }}
          label={({ labelText, focused }) => (
            <Text numberOfLines={1} style={focused ? styles.focused : styles.label}>
              {labelText}
            </Text>
          )}
        />
      </View>
      {hasDate && <DayMonthSwitch type={dateType} onDateType={onDateType} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', backgroundColor: '#fff' },
  wide: { flex: 1 },
  besideSwitch: { width: 240 * unitWidth },
  bar: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  // The label of the active tab is larger and is rendered on top of this one: the padding makes room for it.
  label: { paddingHorizontal: 10 * unitWidth, fontSize: 30 * unitWidth, color: '#999', textAlign: 'center' },
  focused: { fontSize: 32 * unitWidth, fontWeight: 'bold', color: themeColors.accentText, textAlign: 'center' },
});
