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
export function useStudentTicks(initialTicks = nobody) {
  const school = useGradeClasses();
  const classes = classRows(school.data);
  const [loadedIds, setLoadedIds] = useState<readonly Id[]>([]);
  const lists = useRequests(
    getStudentList,
    loadedIds.map((classId) => [{ classId }]),
  );
  const students: Record<Id, EnrolledStudent[]> = Object.fromEntries(
    loadedIds.map((classId, index) => [classId, lists[index] ?? []]),
  );
  const [openIds, setOpenIds] = useState<readonly Id[]>([]);
  const [ticks] = useState(() => createTicks(initialTicks));

  // Removes the ticks of children who aren't in a list any more.
  const listed = lists.flatMap((list) => (list ?? []).map(({ id }) => id));
  const previousIds = useRef(nobody);
  useEffect(() => {
    const currentIds = new Set(listed);
    dropTicks(
      ticks,
      previousIds.current.filter((id) => !currentIds.has(id)),
    );
    previousIds.current = listed;
  });

  const { fetchAnswer } = useAnswerCache();
  const loading = useAction(async ({ classId }: ClassRow, onLoaded: (ids: Id[]) => void) => {
    const list = await fetchAnswer(getStudentList, { classId });
    if (list.length === 0) return toast.middle('班级没有学生');
    setLoadedIds((loaded) => [...loaded.filter((id) => id !== classId), classId]);
    onLoaded(list.map(({ id }) => id));
  });
  const idsIn = ({ classId }: ClassRow) => (students[classId] ?? []).map(({ id }) => id);
  const withStudents = (row: ClassRow, onLoaded: (ids: Id[]) => void) => {
    const studentIds = idsIn(row);
    if (studentIds.length > 0) onLoaded(studentIds);
    else void loading.run(row, onLoaded);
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
    /** The ticked children whose classes have loaded, in the order of the school. */
    chosen: () => classes.flatMap(idsIn).filter((id) => ticks.getState().ids.has(id)),
    isLoading: loading.isBusy,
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
