import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import { useHeaderRight } from '#/components/navigation/useHeaderRight';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { OUT, RANKING, RETURNED } from '#/screens/book/requests/borrowing';
import { isStaff, userStore } from '#/store/userStore';
import { HeaderRightChangeMode } from './HeaderRightChangeMode';
import { OwingStudents } from './OwingStudents';
import { Ranking } from './Ranking';
import { StudentList } from './StudentList';

/** The children of the class: those who have books now, those who have returned some, and a ranking. */
export function RecordListByStudentScreen() {
  const isOfSchool = userStore(isStaff);
  useHeaderRight(isOfSchool && <HeaderRightChangeMode mode="宝贝模式" />, 100);
  return (
    <Container>
      <TabView
        routes={tabs}
        swipeEnabled={false}
        renderTabBar={(bar) => <TabBarCustom {...bar} />}
        renderScene={({ borrowStatus }) => {
          if (borrowStatus === OUT) return <OwingStudents />;
          return borrowStatus === RANKING ? <Ranking /> : <StudentList borrowStatus={borrowStatus} />;
        }}
      />
    </Container>
  );
}

const tabs = [
  { key: 'out', title: '在借中', borrowStatus: OUT },
  { key: 'returned', title: '已归还', borrowStatus: RETURNED },
  { key: 'ranking', title: '排行榜', borrowStatus: RANKING },
];
