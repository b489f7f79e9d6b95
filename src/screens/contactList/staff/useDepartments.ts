import { mapped, useRequest } from '#/components/requests/useRequest';
import { getTeacherDepartments } from '#/services/requests/school';

/** The school's departments with their staff, each with those below it. */
export const useDepartments = () =>
  mapped(useRequest(getTeacherDepartments, [{ parentId: 0, fetchChild: 1 }]), ({ children }) => children ?? []);
