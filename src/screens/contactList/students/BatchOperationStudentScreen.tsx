import { useState } from 'react';
import { Container } from '#/components/page/Container';
import { Loading } from '#/components/page/Loading';
import { PagedList } from '#/components/requests/PagedList';
import { useAction } from '#/components/requests/useAction';
import { createTicks, toggled } from '#/components/school/ticks';
import { type ClassRow, classRows, useGradeClasses } from '#/components/school/useGradeClasses';
import { CHECK_ROW_HEIGHT } from '#/screens/common/picker/CheckRow';
import { TickRow } from '#/screens/common/picker/TickRow';
import { type EnrolledStudent, getStudentList } from '#/services/requests/common';
import type { Id } from '#/services/serviceAddresses';
import { TeacherBatchAction } from './TeacherBatchAction';
import { TickClassRow } from './TickClassRow';

type Row = ClassRow | EnrolledStudent;
const isClass = (row: Row): row is ClassRow => 'activation' in row;

/** Ticks children of any class, for what is done with them together. */
export function BatchOperationStudentScreen() {
  const school = useGradeClasses();
  /** By class, from the first time that they are needed. */
  const [students, setStudents] = useState<Record<Id, EnrolledStudent[]>>({});
  const [openIds, setOpenIds] = useState<readonly Id[]>([]);
  const [ticks] = useState(createTicks);

  const reading = useAction(async ({ classId }: ClassRow, goOn: (list: EnrolledStudent[]) => void) => {
    const list = await getStudentList({ classId });
    setStudents((before) => ({ ...before, [classId]: list }));
    goOn(list);
  });
  const withStudents = (row: ClassRow, goOn: (list: EnrolledStudent[]) => void) => {
    const known = students[row.classId];
    if (known?.length) goOn(known);
    else void reading.run(row, goOn);
  };
  const tick = (row: ClassRow) =>
    withStudents(row, (list) =>
      ticks.setState(({ ids }) => ({
        ids: toggled(
          ids,
          list.map(({ id }) => id),
        ),
      })),
    );
  const open = (row: ClassRow) => {
    const others = openIds.filter((id) => id !== row.classId);
    if (others.length < openIds.length) setOpenIds(others);
    else withStudents(row, () => setOpenIds([...others, row.classId]));
  };

  const startAgain = () => {
    setStudents({});
    setOpenIds([]);
    ticks.setState(ticks.getInitialState());
    return school.reload();
  };

  const rows = classRows(school.data).flatMap((row): Row[] =>
    openIds.includes(row.classId) ? [row, ...(students[row.classId] ?? [])] : [row],
  );
  return (
    <Container>
      <PagedList
        request={{ ...school, reload: startAgain }}
        data={rows}
        keyExtractor={(row) => (isClass(row) ? `class ${row.classId}` : String(row.id))}
        renderItem={({ item }) =>
          isClass(item) ? (
            <TickClassRow
              row={item}
              students={(students[item.classId] ?? []).map(({ id }) => id)}
              isOpen={openIds.includes(item.classId)}
              ticks={ticks}
              onTick={tick}
              onOpen={open}
            />
          ) : (
            <TickRow id={item.id} ticks={ticks} title={item.name} level={1} />
          )
        }
        getItemLayout={(_, index) => ({ index, offset: index * CHECK_ROW_HEIGHT, length: CHECK_ROW_HEIGHT })}
        initialNumToRender={16}
      />
      <TeacherBatchAction ticks={ticks} onSuccess={startAgain} />
      {reading.isBusy && <Loading />}
    </Container>
  );
}
