import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text } from '#/kit';
import type { CheckInSlot } from '#/screens/attendance/requests/types';
import { kindOf } from '#/screens/attendance/rollCall/slots';
import { wordsOf } from '#/screens/attendance/rollCall/words';
import { px, themeColors } from '#/theme';
import { SLOT_ROW_HEIGHT } from './SlotPersonRow';

type Props = { itemData: CheckInSlot; isOpen: boolean; onPress: () => void };

/** A slot with its counts. While it is open, the list shows its people below it. */
export function DailyStatisticsItem({ itemData, isOpen, onPress }: Props) {
  const { signTime, checkedNum, needCheckNum, exceptionNum } = itemData;
  const { shift, sign, exception, color } = wordsOf[kindOf(itemData)];
  return (
    <View style={styles.item}>
      <Pressable activeOpacity={1} aria-expanded={isOpen} onPress={onPress} style={styles.head}>
        <Text variant="p2" style={[styles.shift, { backgroundColor: color }]}>
          {shift} （{signTime}）
        </Text>
        <Text variant="p3" color="gray400">
          {sign}：{checkedNum}/{needCheckNum}
        </Text>
        <Text variant="p3" color="gray400" numberOfLines={1} style={styles.exception}>
          {exception}：{exceptionNum}
        </Text>
        <Image source={commonImages.downArrowSolidGreyIcon} style={[styles.arrow, isOpen && styles.turned]} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { height: SLOT_ROW_HEIGHT, paddingTop: px(8), backgroundColor: themeColors.gray50 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    flex: 1,
    paddingHorizontal: px(16),
    backgroundColor: '#fff',
  },
  shift: { paddingVertical: px(2), paddingLeft: px(8), borderRadius: px(4) },
  exception: { flex: 1 },
  arrow: { width: px(12), height: px(12) },
  turned: { transform: [{ rotate: '180deg' }] },
});
