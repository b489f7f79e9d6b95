import { useEffect, useRef, useState } from 'react';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useRequests } from '#/components/requests/useRequest';
import { type ClassRow, classRows, useGradeClasses } from '#/components/school/useGradeClasses';
import { toast } from '#/kit';
import { type EnrolledStudent, getStudentList } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { createTicks, dropTicks, toggled } from './ticks';

const nobody: readonly Id[] = [];

/** Children of any class, to be ticked in a `StudentTickList`. Those of a class are loaded when they are first needed. */
export function useStudentTicks(tickedAtFirst = nobody) {
  const school = useGradeClasses();
  const classes = classRows(school.data);
  const [readIds, setReadIds] = useState<readonly Id[]>([]);
  const lists = useRequests(
    getStudentList,
    readIds.map((classId) => [{ classId }]),
  );
  const students: Record<Id, EnrolledStudent[]> = Object.fromEntries(
    readIds.map((classId, place) => [classId, lists[place] ?? []]),
  );
  const [openIds, setOpenIds] = useState<readonly Id[]>([]);
  const [ticks] = useState(() => createTicks(tickedAtFirst));

  // Removes the ticks of children who have left meanwhile.
  const listed = lists.flatMap((list) => (list ?? []).map(({ id }) => id));
  const before = useRef(nobody);
  useEffect(() => {
    const now = new Set(listed);
    dropTicks(
      ticks,
      before.current.filter((id) => !now.has(id)),
    );
    before.current = listed;
  });

  const { fetchAnswer } = useAnswerCache();
  const reading = useAction(async ({ classId }: ClassRow, goOn: (ids: Id[]) => void) => {
    const list = await fetchAnswer(getStudentList, { classId });
    if (list.length === 0) return toast.middle('班级没有学生');
    setReadIds((read) => [...read.filter((id) => id !== classId), classId]);
    goOn(list.map(({ id }) => id));
  });
  const idsIn = ({ classId }: ClassRow) => (students[classId] ?? []).map(({ id }) => id);
  const withStudents = (row: ClassRow, goOn: (ids: Id[]) => void) => {
    const known = idsIn(row);
    if (known.length > 0) goOn(known);
    else void reading.run(row, goOn);
  };

  return {
    school,
    classes,
    students,
    ticks,
    /** Closes all classes, and restores the initial ticks. */
    reset() {
      setOpenIds([]);
      ticks.setState(ticks.getInitialState());
    },
    /** The ticked children whose classes have been read, in the order of the school. */
    chosen: () => classes.flatMap(idsIn).filter((id) => ticks.getState().ids.has(id)),
    isLoading: reading.isBusy,
    isOpen: ({ classId }: ClassRow) => openIds.includes(classId),
    toggleOpen(row: ClassRow) {
      const others = openIds.filter((id) => id !== row.classId);
      if (others.length < openIds.length) setOpenIds(others);
      else withStudents(row, () => setOpenIds([...others, row.classId]));
    },
    toggleTicks(row: ClassRow) {
      // The checkbox of a class that hasn't loaded is empty, so a tap can only tick it.
      const isNew = idsIn(row).length === 0;
      withStudents(row, (ids) =>
        ticks.setState((before) => ({ ids: isNew ? new Set([...before.ids, ...ids]) : toggled(before.ids, ids) })),
      );
    },
  };
}
