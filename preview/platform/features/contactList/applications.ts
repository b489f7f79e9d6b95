import { counter } from '../../core/counter.ts';
import { refuse } from '../../core/reply.ts';
import { perWorld, type World } from '../../core/world.ts';
import { checkStaffMobile, enrol, hire } from '../../school/joining.ts';
import { findClass, school } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';

/** Someone who asks to join: staff by the school's QR code, a child by that of a class. */
export type Applicant = {
  /** 1 staff, 2 a child. */
  type: 1 | 2;
  userName: string;
  gender: number;
  /** Only for staff, with the classes and departments in which they will work. */
  mobile: string;
  classIds: number[];
  deptIds: number[];
  /** Only for a child: Unix seconds, 0 when not given. */
  birthday: number;
  /** The class that the code belongs to; 0 for staff. */
  classId: number;
  relList: { relation: number; mobile: string }[];
};

/** `status`: 1 waits, 2 admitted, 3 rejected for the reason in `remark`. */
export type Application = Applicant & { bizId: number; time: number; status: 1 | 2 | 3; remark: string };

const emptyApplicant = { mobile: '', classIds: [], deptIds: [], birthday: 0, classId: 0, relList: [] };

/** Newest first. */
export const applications = perWorld((world) => {
  const time = schoolTimeAgo(world, 0, 120).unix();
  const waiting = { ...emptyApplicant, time, status: 1 as const, remark: '' };
  const relList = [
    { relation: 2, mobile: '13600000002' },
    { relation: 4, mobile: '13600000003' },
  ];
  const seeds: Application[] = [
    { ...waiting, bizId: 1, type: 1, userName: '许文静', gender: 2, mobile: '13600000001', classIds: [101] },
    { ...waiting, bizId: 2, type: 2, userName: '江小鱼', gender: 1, classId: 101, relList },
  ];
  return { list: world.scene === 'empty' ? [] : seeds, nextId: counter(101) };
});

/** Adds an application. Admits the applicant at once if the school doesn't review applications. */
export function apply(
  world: World,
  applicant: Partial<Applicant> & Pick<Applicant, 'type' | 'userName' | 'gender'>,
  isReviewed: boolean,
) {
  const { list, nextId } = applications(world);
  const time = world.now().unix();
  const application: Application = { ...emptyApplicant, ...applicant, bizId: nextId(), time, status: 1, remark: '' };
  if (!isReviewed) admit(world, application);
  list.unshift(application);
  return { bizId: application.bizId };
}

/** Refuses an applicant who can't be admitted yet. */
export function checkApplicant(world: World, { type, userName, mobile, deptIds }: Applicant) {
  if (type !== 1) return;
  if (deptIds.length === 0) refuse(400, `请先为${userName}选择所属部门`);
  checkStaffMobile(world, mobile);
}

/** Adds the applicant to the school's staff or children. */
export function admit(world: World, application: Application) {
  checkApplicant(world, application);
  if (application.type === 1) addStaff(world, application);
  else addStudent(world, application);
  application.status = 2;
}

function addStaff(world: World, { userName: name, gender, mobile, classIds, deptIds }: Applicant) {
  const roleId = school(world).roles.find(({ roleName }) => roleName === '配班老师')?.id ?? 0;
  const entryDate = world.now().unix();
  hire(world, { name, gender, mobile, classIds, deptIds, roleId, entryDate, title: '老师', cardList: [] });
}

function addStudent(world: World, { userName: name, gender, birthday, classId, relList }: Applicant) {
  const entryDate = world.now().unix();
  const emptyFields = { polyphone: '', studentNumber: '', cardList: [] };
  enrol(
    world,
    { name, gender, birthday, entryDate, classId: findClass(world, classId).id, ...emptyFields },
    relList.map((relative) => ({ name: '', ...relative })),
  );
}
