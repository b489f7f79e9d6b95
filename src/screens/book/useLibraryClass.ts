import { useGradeClasses } from '#/components/school/useGradeClasses';
import { useBookStore } from '#/store/useBookStore';

/** The class that was chosen on the library's home screen, or else the school's first one. Its id is "" until it has loaded. */
export function useLibraryClass() {
  const { deptId, deptName } = useBookStore();
  const school = useGradeClasses(false, { when: deptId === '' });
  if (deptId !== '') return { classId: deptId, className: deptName };
  const first = school.data?.children?.flatMap(({ children }) => children ?? [])[0];
  return { classId: first?.id ?? '', className: first?.name ?? '' };
}
