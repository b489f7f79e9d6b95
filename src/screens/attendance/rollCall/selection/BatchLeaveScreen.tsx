import { useEffect, useMemo, useState } from 'react';
import { createTicks, untickMissing } from '#/components/choosing/ticks';
import { useSearchText } from '#/components/controls/useSearchText';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { FilterBar } from '#/screens/attendance/filter/FilterBar';
import { type ClassGrade, noClasses } from '#/screens/attendance/filter/selection';
import { useSlots } from '#/screens/attendance/rollCall/useSlots';
import { useDay } from '#/services/useToday';
import { SelectionBar } from './SelectionBar';
import { SelectPersonList } from './SelectPersonList';

type Params = { dateVal: string; classGradeVal: ClassGrade };

const PAGE_SIZE = 20;

/** Where staff tick children, whether they have come or not, to enter one leave for all of them. */
export function BatchLeaveScreen({ route, navigation }: ScreenProps<'AttendanceStack', Params>) {
  const { dateVal, classGradeVal = noClasses } = route.params ?? {};
  const [day] = useDay(dateVal);
  const search = useSearchText();
  const [classGrade, setClassGrade] = useState(classGradeVal);
  const slots = useSlots(2, { date: day, keyword: search.keyword, classGrade });

  // The first slot lists every child. The children are shown page by page, because "全选" ticks those that are shown.
  const children = slots.data?.[0]?.userList;
  const [pages, setPages] = useState(1);
  const shown = useMemo(() => children?.slice(0, pages * PAGE_SIZE) ?? [], [children, pages]);

  const [ticks, setTicks] = useState(createTicks);
  const resetSelection = () => {
    setTicks(createTicks());
    setPages(1);
  };
  // Children who were ticked for one day must not get a leave for the next one.
  const [tickedDay, setTickedDay] = useState(day);
  if (day !== tickedDay) {
    setTickedDay(day);
    resetSelection();
  }
  useEffect(() => {
    const listed = children?.map(({ userId }) => String(userId));
    if (listed) untickMissing(ticks, listed);
  }, [children, ticks]);
  const list = {
    ...slots,
    reload() {
      resetSelection();
      return slots.reload();
    },
    hasMore: shown.length < (children?.length ?? 0),
    isLoadingMore: false,
    loadMore: () => setPages(pages + 1),
  };

  return (
    <Container>
      <FilterBar
        search={{
          ...search,
          type: (next) => {
            resetSelection();
            search.type(next);
          },
        }}
        title="班级筛选"
        classGradeSelection
        classGrade={classGrade}
        confirmHandel={(selection) => {
          resetSelection();
          setClassGrade(selection.classGrade);
        }}
      />
      <SelectPersonList request={list} people={shown} ticks={ticks} />
      <SelectionBar
        people={shown}
        ticks={ticks}
        onNext={(leaveUser) => navigation.navigate('LeaveCreateScreen', { leaveUser, dateSelectorVal: day })}
      />
    </Container>
  );
}
