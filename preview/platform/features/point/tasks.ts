/*
 * Lists the tasks that earn red flowers, records finished ones, and shows totals, monthly records
 * and the week of sign-ins. Nothing stores progress: `timesDone` and `signWeek` work it out from
 * the earnings on each request, so adding an earning is enough to update the lists, the totals and
 * the week. Beside the earnings, the only state here is the set of users who want a reminder.
 */
import { type Account, type PersonKey, userKeyOf } from '../../core/account.ts';
import { isInMonth, moment, mondayOf } from '../../core/calendar.ts';
import { month, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { familyOf, parentKeys } from '../../school/family.ts';
import { earnedBy, earnings, sum } from './earnings.ts';
import { hiddenTasks, signScores, type Task, tasksOf, videoScores } from './taskTable.ts';

/** The users who want a reminder to sign in. */
const remindedUsers = perWorld(() => new Set<PersonKey>());

export const taskRoutes = [
  route('get', '/app/v1/point/tasks', ({ world, user }) => taskList(world, user, true)),
  route('get', '/app/v1/point/tasks-once', ({ world, user }) => taskList(world, user, false)),

  route('post', '/app/v1/point/tasks', ({ world, user, body }) => {
    // Without signNumb it is 0, which no day of the week has, so making up for a day is then
    // refused.
    const { taskId, signNumb } = read(body, { taskId: text('任务'), signNumb: optional(number('签到日'), 0) });
    const task = tasksOf(user.app).find((one) => one.taskId === taskId) ?? refuse(400, '没有这个任务');
    const timesUsed = timesDone(world, user, task);
    // A used-up task is no error: the reply is 0 flowers and nothing is recorded.
    if (timesUsed >= task.times) return { score: 0 };

    // Covers both 'sign' and 'sign_up', which take their score from the day of the week and not
    // from the task.
    const signInDay = taskId.startsWith('sign') ? findSignInDay(world, user, taskId, signNumb) : undefined;
    if (signInDay?.isFinish) return { score: 0 };
    // The videos already seen today are the index of the next step: after three, the fourth earns
    // 8.
    const score = signInDay?.score ?? (taskId === 'video' ? (videoScores[timesUsed] ?? 0) : task.score);
    // Adding at the end keeps the newest last. `time` is when the user acted and `signedDay` the
    // day it counts for: making up for Monday on Wednesday uses up one of Wednesday's times but
    // fills Monday.
    earnings(world).push({
      earner: userKeyOf(user),
      taskId,
      taskName: task.title,
      point: score,
      time: world.now().unix(),
      signedDay: signInDay?.day,
    });
    return { score };
  }),

  route('get', '/app/v1/point/points', ({ world, user }) => ({
    totalPointUser: sum(earnedBy(world, [userKeyOf(user)])),
    totalPointStudent: sum(earnedBy(world, parentKeys(familyOf(world, user)))),
  })),

  route('get', '/app/v1/point/records', ({ world, user, query }) => {
    const filters = read(query, { month: month('月份'), parentType: optional(number('亲友关系')) });
    // Without parentType the filter is undefined, which is in the array, so the whole family
    // stays.
    const family = familyOf(world, user).filter(({ relation }) => [undefined, relation].includes(filters.parentType));
    const people = user.app === 'parent' ? parentKeys(family) : [userKeyOf(user)];
    const found = earnedBy(world, people).filter(({ time }) => isInMonth(time, filters.month));
    // `reverse` changes its array in place, which is harmless to the stored earnings because
    // `found` is a filtered copy.
    return {
      totalPointMonth: sum(found),
      list: found.reverse().map(({ taskName, point, time }) => ({
        taskName,
        point,
        createTime: moment(time).format('YYYY-MM-DD HH:mm'),
      })),
    };
  }),

  route('get', '/app/v1/point/tasks-sign', ({ world, user }) =>
    signWeek(world, user).map(({ day: _, ...tile }) => tile),
  ),

  route('get', '/app/v1/point/signs-switch', ({ world, user }) => ({
    isOpenSign: remindedUsers(world).has(userKeyOf(user)) ? 1 : 0,
  })),
  route('patch', '/app/v1/point/signs-switch', ({ world, user, body }) => {
    const { isOpenSign } = read(body, { isOpenSign: oneOf('签到提醒', [0, 1]) });
    if (isOpenSign) remindedUsers(world).add(userKeyOf(user));
    else remindedUsers(world).delete(userKeyOf(user));
  }),
];

function taskList(world: World, user: Account, daily: boolean) {
  const shown = tasksOf(user.app).filter((task) => task.daily === daily && !hiddenTasks.includes(task.taskId));
  return shown.map((task) => {
    // The cap keeps numbBalance from falling below 0. With 4 of 10 videos seen, numbUse is 4,
    // numbBalance 6 and isFinish 0.
    const timesUsed = Math.min(timesDone(world, user, task), task.times);
    const { taskId, title, desc, score, times } = task;
    const progress = { isFinish: timesUsed === times ? 1 : 0, numbUse: timesUsed, numbBalance: times - timesUsed };
    return { taskId, title, desc, score, logo: '', btn: '', ...progress };
  });
}

/**
 * A daily task starts again at 0 each day, while the others count every earning so far.
 */
const timesDone = (world: World, user: Account, { taskId, daily }: Task) =>
  earnedBy(world, [userKeyOf(user)]).filter(
    (earning) => earning.taskId === taskId && (!daily || moment(earning.time).isSame(world.now(), 'day')),
  ).length;

/** The current week from Monday on. */
function signWeek(world: World, user: Account) {
  // Cut to midnight, so that comparing it with the dates below compares days and not times.
  const today = world.now().startOf('day');
  const monday = mondayOf(today);
  // Earnings from other tasks give undefined here, which never equals a day.
  const signedDays = earnedBy(world, [userKeyOf(user)]).map(({ signedDay }) => signedDay);
  return signScores.map((score, index) => {
    const date = monday.add(index, 'day');
    const day = date.format('YYYY-MM-DD');
    return {
      day,
      signNumb: index + 1,
      score,
      isFinish: signedDays.includes(day) ? 1 : 0,
      isToday: date.isSame(today) ? 1 : 0,
      isFuture: date.isAfter(today) ? 1 : 0,
      isSignFlow: index === signScores.length - 1 ? 1 : 0,
    };
  });
}

/** The day for which the user signs in: today, or a missed day that is made up for. */
const findSignInDay = (world: World, user: Account, taskId: string, signNumb: number) =>
  signWeek(world, user).find((day) => (taskId === 'sign' ? day.isToday : day.signNumb === signNumb && !day.isFuture)) ??
  refuse(400, '这一天不能补签');
