import { mapped, useRequest } from '#/components/requests/useRequest';
import { getTeacherDepartments } from '#/services/requests/school';

/** The school's departments as a tree, with their staff. */
export const useDepartments = () =>
  mapped(useRequest(getTeacherDepartments, [{ parentId: 0, fetchChild: 1 }]), ({ children }) => children ?? []);
