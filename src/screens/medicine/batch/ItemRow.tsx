import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Avatar, CheckMark, Text } from '#/kit';
import type { DoseListItem } from '#/screens/medicine/requests';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { tickOf } from './tickOf';

type Props = { dose: DoseListItem; isChecked: boolean; toggle: (tick: string) => void };

/** A registration that can be ticked; a tick draws its own row anew. */
export const ItemRow = memo(({ dose, isChecked, toggle }: Props) => {
  const { avatar, name, relation, doseTime, instruction } = dose;
  return (
    <View style={styles.row}>
      <CheckMark aria-label={name} isChecked={isChecked} onPress={() => toggle(tickOf(dose))} />
      <Avatar size={px(36)} uri={avatar} fallback={commonImages.teacherHeaderIcon} />
      <View style={styles.texts}>
        <Text variant="p1" numberOfLines={1}>
          {name}({relation})
        </Text>
        <Text variant="p3" color="gray400">
          服药时间 {parseTime(doseTime)}
        </Text>
        {/* Whole: it is what the school agrees to, and can't be read elsewhere on this page. */}
        <Text variant="p3" color="gray300">
          {instruction}
        </Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    marginBottom: px(8),
    padding: px(12),
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
  texts: { flex: 1, gap: 2 },
});
