import type { DepartmentNode } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';

export type Member = { id: Id; name: string; avatar: string };
export type Department = { id: Id; name: string; members: Member[] };

/** The school's top departments, each with all its staff, those of the departments below included, without repeats. */
export const departmentsOf = ({ children = [] }: Pick<DepartmentNode, 'children'>): Department[] =>
  children.map((department) => ({
    id: department.id,
    name: department.name,
    members: [...new Map(staffOf(department).map((member) => [String(member.id), member])).values()],
  }));

const staffOf = ({ staffList, children }: DepartmentNode): Member[] => [
  ...(staffList ?? []),
  ...(children ?? []).flatMap(staffOf),
];

/** Finds people whose names contain the text. Departments without any are left out. */
export function search(departments: readonly Department[], text: string): Department[] {
  const keyword = text.trim().toLowerCase();
  return departments
    .map(({ members, ...department }) => ({
      ...department,
      members: members.filter(({ name }) => name.toLowerCase().includes(keyword)),
    }))
    .filter(({ members }) => members.length > 0);
}
