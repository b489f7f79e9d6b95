import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark, Pressable, ScrollView, Sheet, type SheetHandle, SheetHeader, Text, useSheet } from '#/kit';
import type { BorrowingStudent } from '#/screens/book/requests/borrowing';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';

type Props = {
  ref: Ref<SheetHandle>;
  borrowers: BorrowingStudent[];
  /** The ids of the chosen children. */
  chosen: readonly Id[];
  onToggle: (studentId: Id) => void;
  onConfirm: () => void;
  isBusy: boolean;
};

/** Several children have the book: chooses who returns it. */
export function BorrowerSheet({ ref, borrowers, chosen, onToggle, onConfirm, isBusy }: Props) {
  const sheet = useSheet(ref);
  return (
    <Sheet ref={sheet}>
      <SheetHeader
        title="该书关联多个宝贝，请选择"
        onCancel={() => sheet.current?.close()}
        onConfirm={onConfirm}
        isDisabled={isBusy || chosen.length === 0}
      />
      <ScrollView style={styles.list}>
        {borrowers.map(({ student: { studentId, name, gradeName, className }, borrowRecordIds }) => (
          <Pressable
            key={studentId}
            role="checkbox"
            aria-checked={chosen.includes(studentId)}
            onPress={() => onToggle(studentId)}
            style={styles.row}
          >
            <CheckMark isChecked={chosen.includes(studentId)} />
            <View style={styles.texts}>
              <Text variant="p1" numberOfLines={1}>{`${name} - ${gradeName}${className}`}</Text>
              {borrowRecordIds.length > 1 && (
                <Text variant="p3" color="dangerColor">{`(此系列书借了${borrowRecordIds.length}本)`}</Text>
              )}
            </View>
          </Pressable>
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: px(360), marginBottom: px(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(56), paddingHorizontal: px(16) },
  texts: { flex: 1, gap: 2 },
});
