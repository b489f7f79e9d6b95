import { type Moment, moment } from '../core/calendar.ts';
import { type Random, randomFrom } from '../core/random.ts';
import type { World } from '../core/world.ts';
import type { Colleague, Family } from './namedPeople.ts';
import { face } from './names.ts';
import type { Department, School } from './records.ts';
import { schoolTimeAgo } from './schoolTime.ts';

/** Adds people to a new school. The rest of their data is random, but depends only on their id, not on who else is there. */
export function peopleOf(world: World, school: School) {
  const { students, parents, staff } = school;
  const now = world.now();
  const idOf = (list: { id: number; name: string }[], name?: string) => list.find((one) => one.name === name)?.id;
  const classes = school.grades.flatMap((grade) => grade.classes);
  const departments = school.departments.flatMap(lowestDepartments);
  const lastLogin = (random: Random, share: number) =>
    random.chance(share) ? schoolTimeAgo(world, random.below(10), random.below(540)).unix() : 0;

  return {
    addFamily({ children, parents: relatives }: Family) {
      for (const { id, account, name, kind } of relatives) {
        const random = randomFrom('person', id);
        parents.set(id, {
          id,
          account,
          name,
          avatar: face(world.mediaUrl, random, kind, account ? 0 : 0.3),
          mobile: mobileOf(id),
          lastLoginTime: lastLogin(random, account ? 1 : 0.6),
        });
      }
      for (const { id, name, kind, className } of children) {
        const random = randomFrom('person', id);
        const entryDate = schoolYear(now, -'小中大'.indexOf(className.charAt(0)));
        students.set(id, {
          id,
          name,
          avatar: face(world.mediaUrl, random, kind, 0.1),
          gender: kind === 'boy' ? 1 : 2,
          birthday: entryDate.subtract(3, 'year').subtract(random.below(365), 'day').unix(),
          entryDate: entryDate.unix(),
          polyphone: '',
          studentNumber: `${entryDate.year()}${id}`,
          classId: idOf(classes, className) ?? 0,
          cardList: cards(random, 0.7),
          family: relatives.map((one, index) => ({
            parentId: one.id,
            relation: one.relation,
            isFirst: index === 0 ? 1 : 0,
          })),
        });
      }
    },

    addColleague({ id, account, name, kind, role, department, className }: Colleague) {
      const random = randomFrom('person', id);
      const entryDate = schoolYear(now, -random.between(1, 20));
      staff.set(id, {
        id,
        uuid: `staff-${id}`,
        account,
        name,
        avatar: face(world.mediaUrl, random, kind, account ? 0 : 0.15),
        gender: kind === 'man' ? 1 : 2,
        title: name.charAt(0) + (titles[role] ?? '老师'),
        mobile: mobileOf(id),
        entryDate: entryDate.unix(),
        teachingStartYear: entryDate.year() - random.below(4),
        education: random.between(2, 4),
        professionalTitle: random.between(1, 5),
        roleId: school.roles.find((one) => one.roleName === role)?.id ?? 0,
        deptIds: [idOf(departments, department)].filter((id) => id !== undefined),
        classIds: [idOf(classes, className)].filter((id) => id !== undefined),
        cardList: cards(random, 0.8),
        lastLoginTime: lastLogin(random, account ? 1 : 0.7),
      });
    },
  };
}

const titles: Record<string, string> = { 园长: '园长', 教学主任: '主任', 保健医生: '医生', 厨师: '师傅', 保安: '师傅' };

const lowestDepartments = (one: Department): Department[] =>
  one.children.length > 0 ? one.children.flatMap(lowestDepartments) : [one];

const mobileOf = (id: number) => `135${String(id).padStart(8, '0')}`;

const cards = (random: Random, share: number) =>
  random.chance(share) ? [String(random.between(1_000_000_000, 4_200_000_000))] : [];

/** The first day of the current school year; `years` is negative for an earlier one. */
const schoolYear = (now: Moment, years: number) => moment(`${now.year() - (now.month() < 8 ? 1 : 0) + years}-09-01`);
