/*
 * Makes the doses that a world starts with. Each child gets all plans, one dose or none, and
 * `doseOf` turns a plan into a full dose with a log that fits its status. Times are counted from
 * the world's clock, apart from the plans with a fixed date. The list is sorted by submission,
 * which the route for a family's last entry relies on.
 */
import { moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import type { Student } from '../../school/records.ts';
import { enrolled, familyHasAccount, relations, school } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import type { Dose, Status } from './records.ts';

/**
 * Children whose family has an account have doses in every state and some from years ago; the first one of child 511 is 51101.
 * Of the others, every eighth needs a medicine today or tomorrow. A new school has no doses.
 */
export function makeDoses(world: World) {
  const dosesOfChild = (student: Student) => {
    const random = randomFrom('medicine', student.id);
    if (familyHasAccount(world, student.family))
      return plans.map((plan, index) => doseOf(world, student, index + 1, plan));
    if (!random.chance(0.125)) return [];
    return [doseOf(world, student, 1, random.pick([tomorrow, noon]))];
  };
  // New ids start at 10,000,001. Seeded ids stay below that as long as child ids are under
  // 100,000: child 99,999 reaches 9,999,909 with nine plans.
  const list = world.scene === 'empty' ? [] : enrolled(world).flatMap(dosesOfChild);
  return {
    list: list.sort((one, other) => createTimeOf(one) - createTimeOf(other)),
    nextId: counter(10_000_001),
  };
}

/**
 * The first log entry is the submission, so its time is when the dose was created.
 */
const createTimeOf = ({ logs }: Dose) => logs[0]?.createTime ?? 0;

type Plan = {
  status: Status;
  /** Days from today, or a date as text. */
  day: number | string;
  hour: number;
  isBySchool?: boolean;
};

/**
 * Used by itself for children without an account, and again as the first of `plans`.
 */
const tomorrow: Plan = { status: 1, day: 1, hour: 12 };
/**
 * Due today and already agreed to, so staff can record it at once.
 */
const noon: Plan = { status: 2, day: 0, hour: 12 };
const plans: Plan[] = [
  tomorrow,
  noon,
  { status: 1, day: 2, hour: 15, isBySchool: true },
  { status: 3, day: -1, hour: 12 },
  { status: 4, day: -6, hour: 10 },
  { status: 5, day: -9, hour: 15 },
  { status: 3, day: '2024-05-14', hour: 12 },
  { status: 3, day: '2023-11-08', hour: 10 },
  { status: 3, day: '2022-12-20', hour: 12 },
];

/**
 * Builds one dose, with its log and record made to agree with the plan's status.
 */
function doseOf(world: World, student: Student, number: number, { status, day, hour, isBySchool }: Plan): Dose {
  // Leaves two digits for the number, so a child can have up to 99 doses before ids run into those
  // of the next child.
  const id = student.id * 100 + number;
  const time = (typeof day === 'string' ? moment(day) : world.now().add(day, 'day')).startOf('day').hour(hour);
  // The id picks the medicine: 51101 leaves 2 when divided by 3 and takes the third, 51102 leaves
  // 0 and takes the first. The fallback is for the type checker, as the index stays in range.
  const medicine = medicines[id % medicines.length] ?? medicines[0];
  // The first relative acts for the family, as author or as the one who agrees.
  const [relative] = student.family;
  const relation = relations[(relative?.relation ?? 0) - 1]?.name ?? '家长';
  const parent = {
    operatorName: school(world).parents.get(relative?.parentId ?? 0)?.name ?? '',
    relation,
  };
  const teacher = { operatorName: '张雨婷', relation: '主班老师' };
  // The two sides swap when the school asks: the teacher submits and the parent decides.
  const [maker, approver] = isBySchool ? [teacher, parent] : [parent, teacher];
  // Normally 16:00 on the day before the dose. For a dose due tomorrow that is 16:00 today, which
  // may still lie ahead, so the earlier of the two times is taken.
  const createTime = Math.min(time.subtract(1, 'day').hour(16).unix(), schoolTimeAgo(world, 0, 60).unix());
  // A recall is logged under the maker and any other decision under the other side. With status 1
  // this value goes unused.
  const decided =
    status === 4 ? { ...maker, remark: '撤回了服药登记' } : { ...approver, remark: decisions[status] ?? '' };
  const picture = `${world.mediaUrl}/production/photos/${id}/${medicine.thing}.jpg`;
  return {
    id,
    studentId: student.id,
    userRole: isBySchool ? 1 : 3,
    relation: maker.relation,
    status,
    doseTime: time.unix(),
    describe: medicine.describe,
    imageList: [picture],
    remark: isBySchool ? '中午有些咳嗽，保健室建议服用，请您确认。' : '药在书包前面的小袋子里，谢谢老师。',
    signUrl: isBySchool ? '' : `${world.mediaUrl}/production/signatures/${relative?.parentId ?? 1}.png`,
    reason: { 4: '信息错误', 5: '处方药' }[status as number] ?? '',
    record:
      status === 3 ? { doseTime: time.unix() + 300, imageList: [picture], remark: '已按时服用，状态良好。' } : null,
    logs: [
      { ...maker, createTime, remark: '提交了服药登记' },
      ...(status > 1 ? [{ ...decided, createTime: createTime + 1800 }] : []),
      ...(status === 3
        ? [{ operatorName: '何静', relation: '保健医生', createTime: time.unix() + 300, remark: '记录了服药' }]
        : []),
    ],
  };
}

/**
 * A dose that was given had been agreed to first, so status 3 has the same text as status 2.
 */
const decisions: Partial<Record<Status, string>> = { 2: '同意了服药登记', 3: '同意了服药登记', 5: '拒绝了服药登记' };

const medicines = [
  { thing: 'pill', describe: '小儿氨酚黄那敏颗粒，饭后半小时服用一包，温水冲开' },
  { thing: 'honey-pot', describe: '小儿止咳糖浆，每次5毫升，喝完后不要马上喝水' },
  { thing: 'lotion-bottle', describe: '炉甘石洗剂，摇匀后涂在手臂发红的地方' },
] as const;
