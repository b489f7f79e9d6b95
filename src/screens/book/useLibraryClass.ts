import { firstClass, useGradeClasses } from '#/components/school/useGradeClasses';
import { useBookStore } from '#/store/useBookStore';

/** The class that was chosen on the library's home screen, or else the one that pages start with. Without any, `classId` is "". */
export function useLibraryClass() {
  const { deptId, deptName } = useBookStore();
  const school = useGradeClasses(false, { when: deptId === '' });
  if (deptId !== '') return { classId: deptId, className: deptName };
  const first = firstClass(school.data);
  return { classId: first?.id ?? '', className: first?.name ?? '' };
}
