import { useRequest } from '#/components/requests/useRequest';
import { quiet } from '#/services/question';
import { getGradeClassList, getStudentDetail, getTeacherInfo } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { type Guess, readName } from '#/utils/links';
import { classRows } from './useGradeClasses';

// The name of a class or person, for a page's title. The page before passes it; if a link names only an id, it is loaded.

const quietClasses = quiet(getGradeClassList);
const quietStudent = quiet(getStudentDetail);
const quietTeacher = quiet(getTeacherInfo);

export function useClassName(classId: Id = '', passedName?: string) {
  const { data } = useRequest(quietClasses, [false], { when: !passedName && Boolean(classId) });
  return passedName || classRows(data).find((row) => String(row.classId) === String(classId))?.className;
}

export function useStudentName(id: Id = '', passedName?: string | Guess) {
  const { known, guess } = readName(passedName);
  const { data } = useRequest(quietStudent, [id], { when: !known && Boolean(id) });
  return known || data?.name || guess;
}

export function useTeacherName(id: Id = '', passedName?: string | Guess) {
  const { known, guess } = readName(passedName);
  const { data } = useRequest(quietTeacher, [{ id }], { when: !known && Boolean(id) });
  return known || data?.name || guess;
}
