import { firstClass, useGradeClasses } from '#/components/school/useGradeClasses';
import { useBookStore } from '#/store/useBookStore';

/** The class chosen on the library's home screen, or else the one that it starts with. Its id is "" while there is none. */
export function useLibraryClass() {
  const { deptId, deptName } = useBookStore();
  const school = useGradeClasses(false, { when: deptId === '' });
  if (deptId !== '') return { classId: deptId, className: deptName };
  const first = firstClass(school.data);
  return { classId: first?.id ?? '', className: first?.name ?? '' };
}
