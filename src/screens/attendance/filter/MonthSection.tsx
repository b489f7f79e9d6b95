import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateTimePicker } from '#/components/controls/picker';
import { Icon, Pressable, type SheetHandle, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { FilterSection } from './FilterSection';

type Props = {
  /** None for all of them. */
  month?: string;
  onChange: (month: string) => void;
};

export function MonthSection({ month, onChange }: Props) {
  const picker = useRef<SheetHandle>(null);
  return (
    <FilterSection title="选择时间:">
      <View style={styles.box}>
        <Pressable onPress={() => picker.current?.show()} style={styles.month}>
          <Text variant="p2" color={month ? 'gray500' : 'gray400'}>
            {month || '全部时间'}
          </Text>
        </Pressable>
        {month ? (
          <Pressable aria-label="全部时间" hitSlop={12} onPress={() => onChange('')}>
            <Icon name="x" size={px(14)} color={themeColors.gray400} />
          </Pressable>
        ) : null}
      </View>
      <DateTimePicker
        ref={picker}
        elementId="FilterDate"
        title="选择日期"
        minimumDate={new Date(2022, 0, 1)}
        getDateCallBack={({ dateStr }) => onChange(dateStr.slice(0, 7))}
      />
    </FilterSection>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    minWidth: px(140),
    height: px(34),
    marginHorizontal: px(16),
    paddingHorizontal: px(14),
    borderRadius: px(17),
    backgroundColor: themeColors.gray50,
  },
  month: { flex: 1, height: '100%', justifyContent: 'center' },
});
