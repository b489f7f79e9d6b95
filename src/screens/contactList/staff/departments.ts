import type { DepartmentNode } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';

/** How many staff a department has, with all departments below it. A person in two departments counts twice. */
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
