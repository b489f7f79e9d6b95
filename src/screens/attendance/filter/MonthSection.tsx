/*
 * Shows the chosen month in a pill that opens the month picker, with a button to go back to all
 * months. It keeps no state: the parent's `month` decides the text, its colour and whether the
 * clear button is there.
 */
import { StyleSheet, View } from 'react-native';
import { pickMonth } from '#/components/controls/picker/pickDay';
import { Icon, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { FilterSection } from './FilterSection';

type Props = {
  /** Empty for all months. */
  month?: string;
  /**
   * Gets the picked month, or '' when the clear button is pressed.
   */
  onChange: (month: string) => void;
};

export function MonthSection({ month, onChange }: Props) {
  const choose = async () => {
    const chosen = await pickMonth(month);
    // A picker that ends without a value leaves the current month alone.
    if (chosen) onChange(chosen);
  };
  return (
    <FilterSection title="选择时间:">
      <View style={styles.box}>
        <Pressable onPress={choose} style={styles.month}>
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
    </FilterSection>
  );
}

/**
 * The radius is half the height, which gives the pill round ends.
 */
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
