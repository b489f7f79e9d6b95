import { useEffect } from 'react';
import { Container } from '#/components/page/Container';
import { TabView } from '#/kit';
import { reportUMeng } from '#/services/host';
import { ClassRank, StudentRank, TeacherRank } from './MonthRank';

const tabs = [
  { key: 'First', title: '学生排行', Rank: StudentRank },
  { key: 'Second', title: '班级排行', Rank: ClassRank },
  { key: 'Third', title: '老师排行', Rank: TeacherRank },
];

/** Who has earned the most flowers in a month. */
export function TeacherIndexScreen() {
  useEffect(() => reportUMeng('workbench_leaderboard'), []);
  return (
    <Container>
      <TabView routes={tabs} swipeEnabled={false} renderScene={({ Rank }) => <Rank />} />
    </Container>
  );
}
