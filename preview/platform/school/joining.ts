import { refuse } from '../core/reply.ts';
import type { World } from '../core/world.ts';
import { addRelative, type NewRelative } from './family.ts';
import type { Staff, Student } from './records.ts';
import { school } from './school.ts';

// How people come into a school after its first day.

type NewStudent = Omit<Student, 'id' | 'account' | 'avatar' | 'family'>;

export function enrol(world: World, child: NewStudent, relatives: NewRelative[]) {
  const { students, nextIds } = school(world);
  const student: Student = { ...child, id: nextIds.student(), avatar: '', family: [] };
  for (const relative of relatives) addRelative(world, student, relative);
  students.set(student.id, student);
}

/** Nothing is known yet about a new colleague's career before this school. */
const career = { teachingStartYear: 0, education: 0, professionalTitle: 0 };

type NewStaff = Omit<Staff, 'id' | 'uuid' | 'account' | 'avatar' | 'lastLoginTime' | keyof typeof career>;

export function hire(world: World, member: NewStaff) {
  const { staff, nextIds } = school(world);
  const id = nextIds.staff();
  staff.set(id, { ...member, ...career, id, uuid: `staff-${id}`, avatar: '', lastLoginTime: 0 });
}

/** Refuses a mobile number that a colleague other than `owner` has. */
export function checkStaffMobile(world: World, mobile: string, owner?: Staff) {
  const isTaken = [...school(world).staff.values()].some((other) => other !== owner && other.mobile === mobile);
  if (isTaken) refuse(400, '该手机号已被其他教职工使用');
}
