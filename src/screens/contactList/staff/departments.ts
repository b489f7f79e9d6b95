import type { DepartmentNode } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';

/** Its own staff and those of all departments below it: who is in two of them counts twice. */
export const headCount = ({ staffList = [], children = [] }: DepartmentNode): number =>
  children.reduce((sum, child) => sum + headCount(child), staffList.length);

/** The department with that id, however deep below the others. */
export function findDepartment(departments: readonly DepartmentNode[] = [], id: Id): DepartmentNode | undefined {
  for (const department of departments) {
    const found = String(department.id) === String(id) ? department : findDepartment(department.children, id);
    if (found) return found;
  }
  return undefined;
}
