/*
 * Shows the children of the chosen class who have books, with a bar below for reminding them and
 * taking books back. The list and the bar's totals come from the same request with the same
 * parameters, but each part asks for it itself. The bar appears once there is an answer, and its
 * reminder and return buttons act on the whole class.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Text, toast } from '#/kit';
import { classBorrowList, ON_LOAN, returnBook } from '#/screens/book/requests/borrowing';
import { useLibraryClass } from '#/screens/book/useLibraryClass';
import { px, themeColors } from '#/theme';
import { StudentList } from './StudentList';
import { useReminder } from './useReminder';

/** The children of the class who have books now, and the buttons to get the books back. */
export function CurrentBorrowers() {
  const { classId, className } = useLibraryClass();
  // Waits until a class is known. The totals are summed from the answer: children with 2, 1 and 4
  // books make 3 children and 7 books. An empty answer still shows the bar, with zeros. The key on
  // the bar mounts it anew for another class, so no state of its hooks carries over.
  const { data } = useRequest(classBorrowList, [{ borrowStatus: ON_LOAN, classId }], { when: classId !== '' });
  return (
    <>
      <StudentList borrowStatus={ON_LOAN} />
      {data && (
        <ClassBar
          key={classId}
          classId={classId}
          className={className}
          students={data.length}
          books={data.reduce((sum, { borrowNum }) => sum + borrowNum, 0)}
        />
      )}
    </>
  );
}

type Props = ReturnType<typeof useLibraryClass> & { students: number; books: number };

/** The buttons for the whole class. Their dialogs show its name. */
function ClassBar({ classId, className, students, books }: Props) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const reminder = useReminder(classId, className);
  // With only a class id, the request takes back all that the class has, so the dialog names the
  // class.
  const returning = useAction(() => returnBook({ classId }), {
    confirms: { title: '提示', content: `${className}：您确认要将所有在借书的状态更改为已还书状态吗?` },
  });
  // Wraps a handler so that a class without borrowers gets a toast and no dialog. Scanning isn't
  // wrapped.
  const ifAnyStudents = (run: () => unknown) => () => void (students > 0 ? run() : toast.middle('当前班级没有学生'));
  return (
    <View style={styles.bar}>
      <Text variant="p3" color="gray400">{`共${students}名宝贝${books}本书`}</Text>
      <View style={styles.buttons}>
        <Button
          size="small"
          type="secondary"
          title="提醒还书"
          loading={reminder.isBusy}
          onPress={ifAnyStudents(reminder.remind)}
          style={styles.button}
        />
        <Button
          size="small"
          title="一键还书"
          loading={returning.isBusy}
          onPress={ifAnyStudents(returning.run)}
          style={styles.button}
        />
        <Button
          size="small"
          title="扫码还书"
          onPress={() => navigate('BookScanScreen', { type: 'return' })}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: px(8),
    paddingHorizontal: px(16),
    paddingVertical: px(10),
    borderTopWidth: 1,
    borderColor: themeColors.gray100,
    backgroundColor: '#fff',
  },
  buttons: { flexDirection: 'row', gap: px(8) },
  button: { paddingHorizontal: px(8) },
});
