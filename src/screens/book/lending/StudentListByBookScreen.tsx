import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation, ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Title } from '#/components/page/Title';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, Pressable, Text } from '#/kit';
import { BookRow } from '#/screens/book/BookRow';
import { bookInfoById } from '#/screens/book/requests/books';
import { type BookBorrower, ON_LOAN, studentListByBook } from '#/screens/book/requests/borrowing';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors } from '#/theme';
import { dayOf } from '#/utils/dates';
import { isReturned } from './isReturned';

/** `borrowStatus` 0: the children who have the book now. `bookImg`: the URL of the cover. */
type Params = { bookId: Id; bookName: string; bookAuthor: string; bookImg: string; borrowStatus: number };

/** Who has a book, or has had it. */
export function StudentListByBookScreen({ route }: ScreenProps<'BookStack', Params>) {
  const { bookId = '', bookName, bookAuthor, bookImg, borrowStatus = 1 } = route.params ?? {};
  const book = useRequest(bookInfoById, [bookId], { when: !bookName && bookId !== '' }).data;
  const isOnLoan = borrowStatus === ON_LOAN;
  useTitle(isOnLoan ? '正在借阅学生' : '历史借阅学生');
  const students = usePaging(studentListByBook, ({ page, pageSize: perPage }) => [
    { bookId, borrowStatus, page, perPage },
  ]);
  return (
    <Container>
      <BookRow
        title={bookName ?? book?.title ?? ''}
        author={bookAuthor ?? book?.author ?? ''}
        cover={bookImg ?? book?.coverImageUrl ?? ''}
        titleLines={3}
      />
      <Title name="借阅学生" />
      <PagedList
        request={students}
        keyExtractor={({ studentId, borrowTime }, index) => `${studentId} ${borrowTime} ${index}`}
        renderItem={isOnLoan ? renderCurrent : renderEarlier}
        emptyDataText="暂时没有相关数据"
      />
    </Container>
  );
}

const renderEarlier = ({ item }: { item: BookBorrower }) => <Borrower borrower={item} />;
const renderCurrent = ({ item }: { item: BookBorrower }) => <Borrower borrower={item} hasBookNow />;

/** A child. If the child has the book now, a tap shows all books that the child has. */
function Borrower({ borrower, hasBookNow = false }: { borrower: BookBorrower; hasBookNow?: boolean }) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const { studentId, studentName, avatar, gradeName, className, borrowTime, returnTime } = borrower;
  return (
    <Pressable
      disabled={!hasBookNow}
      onPress={() => navigate('BookListByStudentScreen', { studentId, studentName, borrowStatus: ON_LOAN })}
      style={styles.row}
    >
      <Avatar uri={avatar} fallback={commonImages.babyHeaderIcon} />
      <View style={styles.texts}>
        <Text variant="h2" numberOfLines={1}>
          {studentName} <Text variant="p3">{`（${gradeName ?? ''}${className ?? ''}）`}</Text>
        </Text>
        <View style={styles.days}>
          <Text variant="p3" color="gray400">
            借阅时间：{dayOf(borrowTime)}
          </Text>
          {isReturned(borrower) && (
            <Text variant="p3" color="gray400">
              归还时间：{dayOf(returnTime)}
            </Text>
          )}
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: px(4) },
  days: { flexDirection: 'row', flexWrap: 'wrap', columnGap: px(8) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingVertical: px(12),
    paddingHorizontal: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
});
