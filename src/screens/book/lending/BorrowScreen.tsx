import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { PagedList } from '#/components/requests/PagedList';
import { PersonRow } from '#/components/school/PersonRow';
import { useClassRequest } from '#/components/school/useClassRequest';
import { Icon, Pressable, Text } from '#/kit';
import { ON_LOAN } from '#/screens/book/requests/borrowing';
import { useLibraryClass } from '#/screens/book/useLibraryClass';
import { Analytics } from '#/services/analytics/Analytics';
import { type EnrolledStudent, getStudentList } from '#/services/requests/school';
import { px, themeColors } from '#/theme';

/** The children of the class, to lend them books. */
export function BorrowScreen() {
  const { classId } = useLibraryClass();
  const students = useClassRequest(getStudentList, [{ classId }], { needsClass: classId === '', none: [] });
  return (
    <Container>
      <PagedList
        request={students}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderStudent}
        emptyDataText="班级没有宝贝"
      />
    </Container>
  );
}

const renderStudent = ({ item }: { item: EnrolledStudent }) => <StudentRow student={item} />;

function StudentRow({ student }: { student: EnrolledStudent }) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const { id: studentId, name: studentName } = student;
  const lend = () => {
    Analytics.track('library_distributebooks_click');
    navigate('BookScanScreen', { type: 'borrow', studentId, studentName });
  };
  return (
    <PersonRow
      person={student}
      fallback={commonImages.babyHeaderIcon}
      onPress={() => navigate('BookListByStudentScreen', { studentId, studentName, borrowStatus: ON_LOAN })}
      right={
        <Pressable aria-label={`发放图书给${studentName}`} hitSlop={lendHitSlop} onPress={lend} style={styles.lend}>
          <Text variant="p2" color="accentText">
            发放图书
          </Text>
          <Icon name="caret-right" size={px(12)} color={themeColors.accentText} />
        </Pressable>
      }
    />
  );
}

/** Ends at the edge of the row: a tap beyond it would lend the book to the next child. */
const lendHitSlop = { left: 30, right: 30, top: px(18), bottom: px(18) };

const styles = StyleSheet.create({ lend: { flexDirection: 'row', alignItems: 'center', gap: px(2) } });
