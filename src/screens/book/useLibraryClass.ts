import { firstClass, useGradeClasses } from '#/components/school/useGradeClasses';
import { useBookStore } from '#/store/useBookStore';

/** The class that was chosen on the library's home screen, or else the school's first one. Its id is "" until it has loaded. */
export function useLibraryClass() {
  const { deptId, deptName } = useBookStore();
  const school = useGradeClasses(false, { when: deptId === '' });
  if (deptId !== '') return { classId: deptId, className: deptName };
  const first = firstClass(school.data);
  return { classId: first?.id ?? '', className: first?.name ?? '' };
}
