import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Avatar, Card, CheckMark, Text } from '#/kit';
import type { DoseListItem } from '#/screens/medicine/requests';
import { px } from '#/theme';
import { parseTime } from '#/utils/dates';
import { tickOf } from './tickOf';

type Props = { dose: DoseListItem; isChecked: boolean; toggle: (tick: string) => void };

/** A registration with a check mark; a tick re-renders only its own row. */
export const ItemRow = memo(({ dose, isChecked, toggle }: Props) => {
  const { avatar, name, deptName, relation, doseTime, instruction } = dose;
  return (
    <Card style={styles.row}>
      <CheckMark aria-label={name} isChecked={isChecked} onPress={() => toggle(tickOf(dose))} />
      <Avatar size={px(36)} uri={avatar} fallback={commonImages.teacherHeaderIcon} />
      <View style={styles.texts}>
        <View style={styles.child}>
          <Text variant="p1" style={styles.name}>
            {name}({relation})
          </Text>
          {/* Two children of a school can have the same name. */}
          <Text variant="p3" color="gray300" style={styles.class}>
            {deptName}
          </Text>
        </View>
        <Text variant="p3" color="gray400">
          服药时间 {parseTime(doseTime)}
        </Text>
        {/* Never cut off: the school agrees to this text, and this page shows it nowhere else. */}
        <Text variant="p3" color="gray300">
          {instruction}
        </Text>
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), marginBottom: px(8), padding: px(12) },
  texts: { flex: 1, gap: 2 },
  child: { flexDirection: 'row', alignItems: 'baseline', gap: px(8) },
  name: { flex: 1 },
  class: { maxWidth: '50%', textAlign: 'right' },
});
