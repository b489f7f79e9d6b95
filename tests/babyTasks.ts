import type { ClockinSubmission } from '#/screens/babyTask/requests/checkIns';
import type { BabyTaskForm } from '#/screens/babyTask/requests/tasks';
import type { World } from './preview';

const path = '/v1/interaction/familyTask';

/** Publishes a three-day task for 小一班 that began this morning, and sets the time to 2026-12-01 18:00. Returns the task's id. */
export async function publishTask(world: World, change?: Partial<BabyTaskForm>) {
  await world.time('2026-12-01 07:00');
  const task: Partial<BabyTaskForm> = {
    title: '一起数星星',
    content: '晚上看看天空。',
    startDate: '2026-12-01 08:00:00',
    endDate: '2026-12-04 08:00:00',
    needClockinNum: 2,
    deptIds: String(await world.id('小一班')),
    ...change,
  };
  const { id } = await world.as('teacher').post<typeof task, { id: number }>(`${path}/publish`, task);
  await world.time('2026-12-01 18:00');
  return id;
}

/** Returns the id of the new check-in. */
export async function checkIn(world: World, account: string, taskId: number, change?: Partial<ClockinSubmission>) {
  const given: ClockinSubmission = { taskId, content: '看见了三颗', clockinResource: [], ...change };
  const { id } = await world.as(account).post<ClockinSubmission, { id: number }>(`${path}/clockin`, given);
  return id;
}
