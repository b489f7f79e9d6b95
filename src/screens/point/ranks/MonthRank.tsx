import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import { PagedList } from '#/components/requests/PagedList';
import { mapped, type RequestState, useRequest } from '#/components/requests/useRequest';
import { HeaderClassPicker } from '#/components/school/HeaderClassPicker';
import { useClassRequest } from '#/components/school/useClassRequest';
import { MonthPicker } from '#/screens/point/MonthPicker';
import { classRank, type PersonRankRow, studentRank, teacherRank } from '#/screens/point/requests';
import { useMonth } from '#/services/useToday';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { px } from '#/theme';
import { RankRow } from './RankRow';

/** The ranking of the children of a class; at first, of the school's first class. */
export function StudentRank() {
  const [month, setMonth] = useMonth();
  const [chosenClass, setClass] = useState<SelectedClass>({ classId: '', className: '' });
  const { classId } = chosenClass;
  const ranking = useClassRequest(studentRank, [{ month, classId }], { needsClass: classId === '', none: [] });
  return (
    <MonthRank month={month} onMonth={setMonth} ranking={ranking}>
      <HeaderClassPicker {...chosenClass} setClass={setClass} />
    </MonthRank>
  );
}

export function ClassRank() {
  const [month, setMonth] = useMonth();
  const ranking = useRequest(classRank, [{ month }]);
  const rows = mapped(ranking, (classes) =>
    classes.map(({ rank, className, totalScore }) => ({ rank, name: className, totalScore })),
  );
  return <MonthRank month={month} onMonth={setMonth} ranking={rows} />;
}

export function TeacherRank() {
  const [month, setMonth] = useMonth();
  return <MonthRank month={month} onMonth={setMonth} ranking={useRequest(teacherRank, [{ month }])} />;
}

type Row = Omit<PersonRankRow, 'avatar'> & { avatar?: string };
type Props = { month: string; onMonth: (month: string) => void; ranking: RequestState<Row[]>; children?: ReactNode };

/** The ranking of a month; `children` are further filters. */
function MonthRank({ month, onMonth, ranking, children }: Props) {
  return (
    <View style={styles.page}>
      <View style={styles.filters}>
        {children}
        <MonthPicker month={month} onConfirm={onMonth} />
      </View>
      <Loaded request={ranking} failure="数据获取失败！">
        {() => (
          <PagedList
            request={ranking}
            keyExtractor={(_, index) => String(index)}
            renderItem={({ item }) => <RankRow {...item} />}
            contentContainerStyle={styles.rows}
          />
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  filters: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(10),
    paddingHorizontal: px(14),
    paddingVertical: px(8),
  },
  rows: { flexGrow: 1, paddingHorizontal: px(14) },
});
