import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { pickPastMonth } from '#/components/controls/picker/pickDay';
import { Pressable, Text } from '#/kit';
import { px } from '#/theme';

type Props = { month: string; onChange: (month: string) => void };

/** Stands over a list that shows one month, "YYYY-MM", and asks for another one. */
export function MonthChip({ month, onChange }: Props) {
  const choose = async () => {
    const picked = await pickPastMonth(month);
    if (picked) onChange(picked);
  };
  return (
    <Pressable hitSlop={8} onPress={choose} style={styles.chip}>
      <Text variant="p2">{month}</Text>
      <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: px(6),
    height: px(34),
    margin: px(12),
    paddingHorizontal: px(14),
    borderRadius: px(17),
    backgroundColor: '#fff',
  },
  arrow: { width: px(10), height: px(10) },
});
