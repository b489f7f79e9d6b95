/*
 * Splits the records of a class into three tabs: loans, returns and a ranking. Each tab's route
 * carries a borrow status, and that status decides which component fills the tab. The class isn't
 * passed down; the components read it themselves through `useLibraryClass`.
 */
import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { ON_LOAN, RANKING, RETURNED } from '#/screens/book/requests/borrowing';
import { isStaff, userStore } from '#/store/userStore';
import { CurrentBorrowers } from './CurrentBorrowers';
import { HeaderRightChangeMode } from './HeaderRightChangeMode';
import { Ranking } from './Ranking';
import { StudentList } from './StudentList';

/** The children of the class: those who have books now, those who have returned some, and a ranking. */
export function RecordListByStudentScreen() {
  const isOfStaff = userStore(isStaff);
  useHeaderRight(isOfStaff && <HeaderRightChangeMode mode="宝贝模式" />, 100);
  return (
    <Container>
      <TabView
        routes={tabs}
        swipeEnabled={false}
        renderTabBar={(bar) => <TabBarCustom {...bar} />}
        renderScene={({ borrowStatus }) => {
          // Loans get their own component for the buttons under the list. What is neither a loan
          // nor the ranking falls through to the plain list, here the returns.
          if (borrowStatus === ON_LOAN) return <CurrentBorrowers />;
          return borrowStatus === RANKING ? <Ranking /> : <StudentList borrowStatus={borrowStatus} />;
        }}
      />
    </Container>
  );
}

const tabs = [
  { key: 'out', title: '在借中', borrowStatus: ON_LOAN },
  { key: 'returned', title: '已归还', borrowStatus: RETURNED },
  { key: 'ranking', title: '排行榜', borrowStatus: RANKING },
];
