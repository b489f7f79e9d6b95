import { counter, randomFrom } from '../core/random.ts';
import type { World } from '../core/world.ts';
import { colleagues, families } from './cast.ts';
import { peopleOf } from './people.ts';
import type { Department, Grade, Role, School } from './records.ts';

/** Nine classes with some 200 children, their families and a staff of 30. */
export function makeSchool(world: World): School {
  const isNew = world.scene === 'empty';
  const isLarge = world.scene === 'large';
  const nextId = counter(1001);
  const random = randomFrom(7);
  const made: School = {
    id: nextId(),
    name: '阳光幼儿园',
    grades: isNew ? [] : makeGrades(nextId),
    departments: isNew ? [] : makeDepartments(nextId),
    roles: makeRoles(nextId),
    students: new Map(),
    parents: new Map(),
    staff: new Map(),
    nextId,
  };

  const people = peopleOf(made, world.mediaUrl, random);
  for (const { children, parents } of families) {
    people.addFamily({ children, parents: isNew ? parents.filter(({ account }) => account) : parents });
  }
  for (const colleague of colleagues) people.addColleague(colleague);
  if (isNew) return made;

  for (const grade of made.grades) {
    for (const one of grade.classes) {
      const wanted = isLarge && one.name === '小一班' ? 2000 : 22;
      while (people.childrenIn(one) < wanted) people.addAnyFamily(one.name);
      if (!people.hasTeacher(one)) people.addAnyone('主班老师', `${grade.name}组`, one.name);
      people.addAnyone('配班老师', `${grade.name}组`, one.name);
    }
    people.addAnyone('保育员', `${grade.name}组`);
  }
  for (const [role, department] of others) people.addAnyone(role, department);
  while (isLarge && made.staff.size < 500) people.addAnyone('配班老师', `${random.pick(['小', '中', '大'])}班组`);
  return made;
}

const others = [
  ['教学主任', '教研室'],
  ['厨师', '厨房'],
  ['保安', '安保'],
  ['保安', '安保'],
  ['财务', '行政部'],
  ['行政', '行政部'],
] as const;

const makeRoles = (nextId: () => number): Role[] =>
  ['园长', '教学主任', '主班老师', '配班老师', '保育员', '保健医生', '厨师', '保安', '财务', '行政'].map(
    (roleName) => ({
      id: nextId(),
      roleName,
      isAdmin: roleName === '园长' ? 1 : 0,
    }),
  );

const makeGrades = (nextId: () => number): Grade[] =>
  ['小', '中', '大'].map((size) => ({
    id: nextId(),
    name: `${size}班`,
    classes: ['一', '二', '三'].map((number) => ({ id: nextId(), name: `${size}${number}班` })),
  }));

function makeDepartments(nextId: () => number): Department[] {
  const node = (name: string, children: Department[] = []): Department => ({ id: nextId(), name, children });
  return [
    node('园长室'),
    node('教学部', [node('教研室'), node('小班组'), node('中班组'), node('大班组')]),
    node('保健室'),
    node('后勤部', [node('厨房'), node('安保')]),
    node('行政部'),
  ];
}
