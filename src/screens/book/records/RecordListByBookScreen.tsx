/*
 * Splits the book records into a tab for loans and one for returns. The user's role picks the list
 * inside both tabs: staff get the school's books, others the loans of the child in the user store.
 * The tab supplies the borrow status for either list.
 */
import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { LoanList } from '#/screens/book/lending/LoanList';
import { ON_LOAN, RETURNED } from '#/screens/book/requests/borrowing';
import { isStaff, userStore } from '#/store/userStore';
import { BookList } from './BookList';
import { HeaderRightChangeMode } from './HeaderRightChangeMode';

/**
 * The books that are lent now, and those that have been returned: of the whole school for staff, of their own child for
 * families.
 */
export function RecordListByBookScreen() {
  const isOfStaff = userStore(isStaff);
  const studentId = userStore((user) => user.studentId);
  // Others get `false` in place of the menu, so the switch to the records by children is offered
  // to staff only.
  useHeaderRight(isOfStaff && <HeaderRightChangeMode mode="图书模式" />, 100);
  return (
    <Container>
      <TabView
        routes={tabs}
        swipeEnabled={false}
        renderTabBar={(bar) => <TabBarCustom {...bar} />}
        renderScene={({ borrowStatus }) =>
          isOfStaff ? (
            <BookList borrowStatus={borrowStatus} />
          ) : (
            <LoanList studentId={studentId} borrowStatus={borrowStatus} />
          )
        }
      />
    </Container>
  );
}

/**
 * The status sits in the route itself, so `renderScene` reads it without a lookup by key.
 */
const tabs = [
  { key: 'out', title: '在借中', borrowStatus: ON_LOAN },
  { key: 'returned', title: '已归还', borrowStatus: RETURNED },
];
