/*
 * Builds the replies about how the school is organised: the tree of grades and classes, the tree
 * of departments with their staff, and the plain lists of roles and relations. The handlers read
 * the records afresh through school() and copy what they need into new objects, so nothing here
 * changes the world. gradeTree has fixed levels, while departmentNode calls itself as deep as its
 * caller allows.
 */
import { number, optional, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import type { Department, Student } from '../../school/records.ts';
import { activation, allDepartments, enrolled, relations, school, studentsOf } from '../../school/school.ts';
import { staffRow } from './staff.ts';

export const organisationRoutes = [
  // Both trees are the same here: this school has no classes that only the full one shows.
  ...['departments', 'full-departments'].map((tree) =>
    route('get', `/v1/contact/school/${tree}`, ({ world, query }) =>
      gradeTree(world, query.show_stu_card_stat === '1'),
    ),
  ),

  staffRoute('get', '/v1/contact/departments', ({ world, query }) => {
    const { parentId, fetchChild } = read(query, {
      parentId: optional(number('部门'), 0),
      fetchChild: optional(number('下级部门'), 0),
    });
    const { id, name, departments } = school(world);
    const root = { id, name, children: departments };
    // Id 0, also the default, means the school itself, which is given the shape of a department so
    // that departmentNode can take it. Other ids are looked up among all departments, and an
    // unknown one ends in the 404 below.
    const requested = parentId === 0 ? root : allDepartments(world).find((one) => one.id === parentId);
    // Infinity minus 1 is still Infinity, so fetchChild 1 goes down to the last level. Otherwise
    // the depth is 1: the department and its direct children appear, and those children have empty
    // lists even if they have departments below them.
    return departmentNode(
      world,
      requested ?? refuse(404, '该部门不存在'),
      fetchChild === 1 ? Number.POSITIVE_INFINITY : 1,
    );
  }),

  staffRoute('post', '/api/dept/staffSchDeptList', ({ world }) => {
    const { departments, grades } = school(world);
    return {
      data: [
        ...departments.map(({ id, name }) => ({ id, name, type: 1, sonDept: [] })),
        ...grades.map(({ id, name, classes }) => ({
          id,
          name,
          type: 2,
          sonDept: classes.map((one) => ({ ...one, type: 3, sonDept: [] })),
        })),
      ],
    };
  }),

  route('get', '/v1/contact/roles', ({ world }) => ({ data: school(world).roles })),

  route('get', '/v1/contact/institution/familyGroup', () => ({ list: relations })),
];

function gradeTree(world: World, withCards: boolean) {
  const { id: instId, name, grades } = school(world);
  // Without cards this gives false, and spreading false adds no property, so the field is absent
  // from the reply.
  const cardsOf = (students: Student[]) => withCards && { studentCardStatInfo: cardCounts(students) };
  return {
    id: instId,
    instId,
    parentId: 0,
    type: 0,
    name,
    ...cardsOf(enrolled(world)),
    children: grades.map((grade) => ({
      id: grade.id,
      instId,
      parentId: instId,
      type: 1,
      name: grade.name,
      children: grade.classes.map((one) => ({
        id: one.id,
        instId,
        parentId: grade.id,
        type: 2,
        name: one.name,
        studentActivateInfo: activation(world, studentsOf(world, one.id)),
        ...cardsOf(studentsOf(world, one.id)),
        children: [],
      })),
    })),
  };
}

function cardCounts(students: Student[]) {
  // Counts students, not cards: among 30 students of whom 28 hold one or more cards, bandCount is
  // 28 and unbindCount is 2.
  const bandCount = students.filter(({ cardList }) => cardList.length > 0).length;
  return { bandCount, unbindCount: students.length - bandCount };
}

type DepartmentNode = Omit<Department, 'children'> & {
  staffList: ReturnType<typeof staffRow>[];
  children: DepartmentNode[];
};

function departmentNode(world: World, { id, name, children }: Department, depth: number): DepartmentNode {
  // Takes only direct members. Someone with two deptIds appears under both departments, and nobody
  // is repeated in a parent department unless its id is listed too.
  const members = [...school(world).staff.values()].filter(({ deptIds }) => deptIds.includes(id));
  return {
    id,
    name,
    staffList: members.map((member) => staffRow(world, member)),
    children: depth > 0 ? children.map((child) => departmentNode(world, child, depth - 1)) : [],
  };
}
