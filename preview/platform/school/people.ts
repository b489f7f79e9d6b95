import { counter, type Random } from '../core/random.ts';
import type { Colleague, Family } from './cast.ts';
import { face, familyName, fullName } from './names.ts';
import type { Class, Department, Parent, School, Staff, Student } from './records.ts';

/** Puts people into a new school: the ones it is told, and any others. */
export function peopleOf(school: School, mediaUrl: string, random: Random) {
  const { nextId, students, parents, staff } = school;
  const idOf = (list: { id: number; name: string }[], name?: string) => list.find((one) => one.name === name)?.id;
  const classes = school.grades.flatMap((grade) => grade.classes);
  const departments = school.departments.flatMap(leaves);
  const filled = new Map<number, number>();
  const nextMobile = counter(1);
  const mobile = () => `13${random.below(10)}${String(nextMobile()).padStart(8, '0')}`;
  const cards = (share: number) => (random.chance(share) ? [String(random.between(1_000_000_000, 4_200_000_000))] : []);
  const lastLogin = (share: number) =>
    random.chance(share) ? Math.floor(Date.now() / 1000) - random.below(864_000) : 0;

  function addFamily(family: Family) {
    const relatives = family.parents.map(({ account, name, kind, relation }, index) => {
      const parent: Parent = {
        id: nextId(),
        account,
        name,
        avatar: face(mediaUrl, random, kind, account ? 0 : 0.3),
        mobile: mobile(),
        lastLoginTime: lastLogin(account ? 1 : 0.6),
      };
      parents.set(parent.id, parent);
      return { parentId: parent.id, relation, isFirst: index === 0 ? 1 : 0 } as const;
    });
    for (const { name, kind, className } of family.children) {
      const grade = '小中大'.indexOf(className.charAt(0));
      const classId = idOf(classes, className) ?? 0;
      const student: Student = {
        id: nextId(),
        name,
        avatar: face(mediaUrl, random, kind, 0.1),
        gender: kind === 'boy' ? 1 : 2,
        birthday: schoolYear(-3 - grade, random.below(365)),
        entryDate: schoolYear(-grade),
        polyphone: '',
        studentNumber: `${new Date().getFullYear() - grade}${String(students.size + 1).padStart(4, '0')}`,
        classId,
        cardList: cards(0.7),
        family: relatives.map((relative) => ({ ...relative })),
      };
      students.set(student.id, student);
      filled.set(classId, (filled.get(classId) ?? 0) + 1);
    }
  }

  function addColleague({ account, name, kind, role, department, className }: Colleague) {
    const years = random.between(1, 20);
    const member: Staff = {
      id: nextId(),
      uuid: `staff-${staff.size + 1}`,
      account,
      name,
      avatar: face(mediaUrl, random, kind, account ? 0 : 0.15),
      gender: kind === 'man' ? 1 : 2,
      title: name.charAt(0) + (titles[role] ?? '老师'),
      mobile: mobile(),
      entryDate: schoolYear(-years),
      teachingStartYear: new Date().getFullYear() - years - random.below(4),
      education: random.between(2, 4),
      professionalTitle: random.between(1, 5),
      roleId: school.roles.find((one) => one.roleName === role)?.id ?? 0,
      deptIds: [idOf(departments, department)].filter((id) => id !== undefined),
      classIds: [idOf(classes, className)].filter((id) => id !== undefined),
      cardList: cards(0.8),
      lastLoginTime: lastLogin(account ? 1 : 0.7),
    };
    staff.set(member.id, member);
  }

  return {
    addFamily,
    addColleague,
    addAnyFamily(className: string) {
      const surname = familyName(random);
      const kind = random.pick(['boy', 'girl'] as const);
      const relatives: Family['parents'] = [
        { name: fullName(random, 'woman'), kind: 'woman', relation: 2 },
        { name: fullName(random, 'man', surname), kind: 'man', relation: 1 },
        { name: fullName(random, 'grandma'), kind: 'grandma', relation: random.pick([4, 6]) },
        { name: fullName(random, 'grandpa', surname), kind: 'grandpa', relation: 3 },
      ];
      addFamily({
        children: [{ name: fullName(random, kind, surname), kind, className }],
        parents: relatives.slice(0, random.between(1, 4)),
      });
    },
    addAnyone(role: string, department: string, className?: string) {
      const kind = /保安|厨师/.test(role) || random.chance(0.1) ? 'man' : 'woman';
      addColleague({ name: fullName(random, kind), kind, role, department, className });
    },
    childrenIn: (one: Class) => filled.get(one.id) ?? 0,
    hasTeacher: (one: Class) => [...staff.values()].some((member) => member.classIds.includes(one.id)),
  };
}

const titles: Record<string, string> = { 园长: '园长', 教学主任: '主任', 保健医生: '医生', 厨师: '师傅', 保安: '师傅' };

const leaves = (one: Department): Department[] => (one.children.length > 0 ? one.children.flatMap(leaves) : [one]);

/** 1 September of the running school year, moved by years and days; in Unix seconds. */
function schoolYear(years: number, days = 0) {
  const today = new Date();
  const start = today.getFullYear() - (today.getMonth() < 8 ? 1 : 0);
  return new Date(start + years, 8, 1 - days).getTime() / 1000;
}
