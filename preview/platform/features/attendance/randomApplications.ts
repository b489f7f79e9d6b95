import { type Moment, moment } from '../../core/calendar.ts';
import { type Random, randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { enrolled, familyHasAccount, isAdmin, school } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import type { FillCard, Leave } from './records.ts';
import { isWorkday, slotsOf, workMinutes } from './shifts.ts';

/** The state of an application, and its working day: how many working days ago, or -1 for the next one. */
type Plan<State> = { state: State; daysAgo: number };

const leavePlans: Plan<Leave['state']>[] = [
  { state: 'approved', daysAgo: 6 },
  { state: 'pending', daysAgo: -1 },
  { state: 'approved', daysAgo: 0 },
  { state: 'rejected', daysAgo: 9 },
  { state: 'withdrawn', daysAgo: 12 },
  { state: 'cancelled', daysAgo: 15 },
];
const fillCardPlans: Plan<FillCard['state']>[] = [
  { state: 'approved', daysAgo: 8 },
  { state: 'pending', daysAgo: 1 },
  { state: 'rejected', daysAgo: 3 },
  { state: 'withdrawn', daysAgo: 4 },
  { state: 'expired', daysAgo: 17 },
];
/** Each person gets a random number below this. It picks one of the applications above, or none if it is too high. */
const PLAN_CHOICES = 14;

/** The leaves and fill-cards that exist when the world begins. */
export function randomApplications(world: World) {
  const now = world.now();
  const datedLeavePlans = leavePlans.map((plan) => ({ ...plan, date: workday(now, plan.daysAgo) }));
  const datedFillCardPlans = fillCardPlans.map((plan) => ({ ...plan, date: workday(now, plan.daysAgo) }));
  const leaves: Leave[] = [];
  const fillCards: FillCard[] = [];

  for (const { hasAccount, ...applicant } of applicantsOf(world)) {
    const random = randomFrom('attendance applications', applicant.userId);
    // Applicants with an account have no pending ones, and can apply for any day.
    const [leave, fillCard] = hasAccount
      ? [datedLeavePlans[0], datedFillCardPlans[0]]
      : [datedLeavePlans[random.below(PLAN_CHOICES)], datedFillCardPlans[random.below(PLAN_CHOICES)]];
    const slots = slotsOf(applicant.role);
    // The last digit of an id differs for staff and children, who can have the same number.
    const firstId = applicant.userId * 10 + applicant.role;
    if (leave) {
      const [startTime, endTime] = [`${leave.date} ${slots[0]?.time}:00`, `${leave.date} ${slots.at(-1)?.time}:00`];
      const { reason, ...illness } = random.pick(leaveReasons);
      leaves.push({
        ...{ id: firstId, ...applicant, ...illness, reason, picture: '', startTime, endTime },
        ...timesOf(leave.state, moment(`${leave.date} 16:00`).subtract(1, 'day'), world, random),
        state: leave.state,
        leaveMins: workMinutes(applicant.role, startTime, endTime),
      });
    }
    if (fillCard) {
      const times = timesOf(fillCard.state, moment(`${fillCard.date} 10:00`).add(1, 'day'), world, random);
      fillCards.push({
        ...{ id: firstId + 2, ...applicant, reason: random.pick(fillCardReasons), picture: '', ...times },
        ...{ state: fillCard.state, signDate: fillCard.date, timeSlotNum: slots.at(-1)?.timeSlotNum ?? 0 },
        withdrawTime: fillCard.state === 'withdrawn' ? times.createTime : '',
      });
    }
  }
  return { leaves, fillCards };
}

type Applicant = Pick<Leave, 'role' | 'userId' | 'applicant' | 'auditId'> & { hasAccount: boolean };

/** Everyone who can apply, with their approver: a teacher for a child, the principal for staff. */
function applicantsOf(world: World): Applicant[] {
  const { staff } = school(world);
  const colleagues = [...staff.values()];
  const principal = colleagues.find((member) => isAdmin(world, member));
  const teachers = new Map(colleagues.toReversed().flatMap(({ id, classIds }) => classIds.map((one) => [one, id])));
  return [
    ...colleagues
      .filter((member) => member !== principal)
      .map(({ id, account }) => ({
        ...{ role: 1 as const, userId: id, applicant: `staff ${id}` as const, auditId: principal?.id ?? 0 },
        hasAccount: account !== undefined,
      })),
    ...enrolled(world).map(({ id, classId, family }) => ({
      ...{ role: 2 as const, userId: id, applicant: `parent ${family[0]?.parentId ?? 0}` as const },
      auditId: teachers.get(classId) ?? 0,
      hasAccount: familyHasAccount(world, family),
    })),
  ];
}

/** An application's times: sent shortly before `time` (before now if `time` is in the future), decided half an hour later. */
function timesOf(state: Leave['state'] | FillCard['state'], time: Moment, world: World, random: Random) {
  const minutes = random.between(1, 100);
  const sentTime = time.isAfter(world.now()) ? schoolTimeAgo(world, 0, minutes) : time.subtract(minutes, 'minute');
  const isDecided = state === 'approved' || state === 'rejected' || state === 'cancelled';
  return {
    createTime: sentTime.format('YYYY-MM-DD HH:mm:ss'),
    auditTime: isDecided ? sentTime.add(30, 'minute').format('YYYY-MM-DD HH:mm:ss') : '',
    rejectReason: state === 'rejected' ? '请先与老师沟通后再申请' : '',
    readBy: new Set<number>(),
  };
}

/** The working day that was `daysAgo` working days before the latest one, or the next one if it is negative. */
function workday(today: Moment, daysAgo: number) {
  const step = daysAgo < 0 ? 1 : -1;
  let day = daysAgo < 0 ? today.add(1, 'day') : today;
  for (let left = Math.max(0, daysAgo); ; day = day.add(step, 'day')) {
    const date = day.format('YYYY-MM-DD');
    if (isWorkday(date) && left-- === 0) return date;
  }
}

const leaveReasons = [
  { type: 2, symptom: '发热', reason: '昨晚开始发烧，在家休息观察一天。' },
  { type: 2, symptom: '咳嗽', reason: '咳嗽有点厉害，上午去医院看一下。' },
  { type: 1, symptom: '', reason: '家里有事，需要回一趟老家。' },
  { type: 3, symptom: '', reason: '预约了体检。' },
];
const fillCardReasons = ['走得匆忙，忘记打卡了。', '考勤机当时没有反应。', '忘记带考勤卡。'];
