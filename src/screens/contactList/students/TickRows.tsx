import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { commonImages } from '#/assets/images/common';
import { type ClassRow, headCount } from '#/components/school/useGradeClasses';
import { Pressable, Text } from '#/kit';
import { CHECK_ROW_HEIGHT, CheckRow } from '#/screens/common/picker/CheckRow';
import { Tick } from '#/screens/common/picker/Tick';
import { hasAll, type TickStore, toggled } from '#/screens/contactList/ticks';
import type { EnrolledStudent } from '#/services/requests/common';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';

type ClassProps = {
  row: ClassRow;
  /** Its children, once they are known. */
  students: readonly Id[];
  isOpen: boolean;
  ticks: TickStore;
  onTick: (row: ClassRow) => void;
  onOpen: (row: ClassRow) => void;
};

/** A class: its box ticks all of its children, the rest of the row shows them. */
export function TickClassRow({ row, students, isOpen, ticks, onTick, onOpen }: ClassProps) {
  const isChecked = useStore(ticks, ({ ids }) => hasAll(ids, students));
  const count = headCount(row);
  const isEmpty = count === 0;
  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-label={row.className}
        aria-checked={isChecked}
        disabled={isEmpty}
        onPress={() => onTick(row)}
        style={styles.box}
      >
        <Tick isChecked={isChecked} />
      </Pressable>
      <Pressable disabled={isEmpty} aria-expanded={isOpen} onPress={() => onOpen(row)} style={styles.title}>
        <Text variant="p1" color={isEmpty ? 'gray300' : 'gray500'} numberOfLines={1} style={styles.name}>
          {row.className}（{count}）
        </Text>
        {!isEmpty && (
          <Image source={commonImages.downArrowSolidGreyIcon} style={[styles.arrow, isOpen && styles.turned]} />
        )}
      </Pressable>
    </View>
  );
}

type StudentProps = { student: EnrolledStudent; ticks: TickStore };

export const TickStudentRow = memo(function TickStudentRow({ student: { id, name }, ticks }: StudentProps) {
  const isChecked = useStore(ticks, ({ ids }) => ids.has(id));
  return (
    <CheckRow
      title={name}
      level={1}
      isChecked={isChecked}
      onPress={() => ticks.setState(({ ids }) => ({ ids: toggled(ids, [id]) }))}
    />
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: CHECK_ROW_HEIGHT },
  box: { justifyContent: 'center', paddingLeft: px(16), paddingRight: px(12) },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(6), paddingRight: px(16) },
  name: { flexShrink: 1 },
  arrow: { width: px(12), height: px(12) },
  turned: { transform: [{ rotate: '180deg' }] },
});
