import { counter } from '../core/counter.ts';
import type { World } from '../core/world.ts';
import { colleagues, families } from './namedPeople.ts';
import { peopleOf } from './people.ts';
import { randomColleague, randomFamily } from './randomPeople.ts';
import type { Department, Grade, Role, School } from './records.ts';

/** Nine classes with some 200 children, their families and a staff of 30. */
export function makeSchool(world: World): School {
  const isNew = world.scene === 'empty';
  const isLarge = world.scene === 'large';
  const newSchool: School = {
    id: 1,
    name: '阳光幼儿园',
    grades: isNew ? [] : makeGrades(),
    departments: isNew ? [] : makeDepartments(),
    roles: makeRoles(),
    students: new Map(),
    parents: new Map(),
    staff: new Map(),
    // Above the ids in these seeds, below those of `randomFamily`.
    nextIds: { student: counter(10_001), parent: counter(10_001), staff: counter(10_001) },
  };

  const { addFamily, addColleague } = peopleOf(world, newSchool);
  for (const { children, parents } of families) {
    addFamily({ children, parents: isNew ? parents.filter(({ account }) => account) : parents });
  }
  for (const colleague of colleagues) addColleague(colleague);
  if (isNew) return newSchool;

  for (const grade of newSchool.grades) {
    const department = `${grade.name}组`;
    for (const one of grade.classes) {
      const existing = [...newSchool.students.values()].filter(({ classId }) => classId === one.id).length;
      const missing = (isLarge && one.name === '小一班' ? 2000 : 22) - existing;
      for (let number = 1; number <= missing; number++) addFamily(randomFamily(one, number));
      const hasTeacher = [...newSchool.staff.values()].some(({ classIds }) => classIds.includes(one.id));
      if (!hasTeacher) addColleague(randomColleague(one.id * 10 + 1, '主班老师', department, one.name));
      addColleague(randomColleague(one.id * 10 + 2, '配班老师', department, one.name));
    }
    addColleague(randomColleague(grade.id * 10 + 1, '保育员', department));
  }
  for (const [id, role, department] of otherStaff) addColleague(randomColleague(id, role, department));
  for (let id = 5001; isLarge && newSchool.staff.size < 500; id++)
    addColleague(randomColleague(id, '配班老师', `${'小中大'.charAt(id % 3)}班组`));
  return newSchool;
}

const otherStaff = [
  [412, '厨师', '厨房'],
  [413, '保安', '安保'],
  [414, '保安', '安保'],
  [415, '财务', '行政部'],
  [416, '行政', '行政部'],
] as const;

const roleIds = {
  园长: 11,
  教学主任: 12,
  主班老师: 13,
  配班老师: 14,
  保育员: 15,
  保健医生: 16,
  厨师: 17,
  保安: 18,
  财务: 19,
  行政: 20,
};

const makeRoles = () =>
  Object.entries(roleIds).map(([roleName, id]): Role => ({ id, roleName, isAdmin: roleName === '园长' ? 1 : 0 }));

/** Class 101 is 小一班, class 303 is 大三班. */
const makeGrades = (): Grade[] =>
  ['小', '中', '大'].map((size, grade) => ({
    id: (grade + 1) * 100,
    name: `${size}班`,
    classes: ['一', '二', '三'].map((number, index) => ({
      id: (grade + 1) * 100 + index + 1,
      name: `${size}${number}班`,
    })),
  }));

/** 小班组 has the id of the school itself, so that tests notice if the app takes one for the other. */
function makeDepartments(): Department[] {
  const node = (id: number, name: string, children: Department[] = []): Department => ({ id, name, children });
  return [
    node(31, '园长室'),
    node(32, '教学部', [node(33, '教研室'), node(1, '小班组'), node(35, '中班组'), node(36, '大班组')]),
    node(37, '保健室'),
    node(38, '后勤部', [node(39, '厨房'), node(40, '安保')]),
    node(41, '行政部'),
  ];
}
