import { useRequest } from '#/components/requests/useRequest';
import { getTeacherDepartments } from '#/services/requests/contacts';

/** The school's departments with their staff, each with those below it. */
export function useDepartments() {
  const { data: school, ...request } = useRequest(getTeacherDepartments, [{ parentId: 0, fetchChild: 1 }]);
  return { ...request, data: school && (school.children ?? []) };
}
