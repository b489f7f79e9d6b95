import { userIdOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { dateTime, id, number, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, checkPermission, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { findClass } from '../../school/school.ts';
import { babyTasks, findTask, hasBegun, isTaskManager } from './babyTasks.ts';
import { mediaField } from './media.ts';
import type { Task } from './records.ts';

export const publishingRoutes = [
  staffRoute('post', '/v1/interaction/familyTask/publish', (call) => {
    const { world, user, body } = call;
    checkPublisher(call);
    const { deptIds } = read(body, { deptIds: text('发布范围') });
    const { tasks, nextId } = babyTasks(world);
    const task: Task = {
      ...readForm(world, body),
      id: nextId(),
      classIds: deptIds.split(',').map((classId) => findClass(world, Number(classId)).id),
      staffId: userIdOf(user),
      time: world.now().unix(),
      isOpen: true,
      readers: new Set(),
    };
    tasks.unshift(task);
    return { id: task.id };
  }),

  // A change keeps the task's classes: they are fixed when it is published.
  staffRoute('post', '/v1/interaction/familyTask/update', (call) => {
    checkPublisher(call);
    const { id: taskId } = read(call.body, { id: id('任务') });
    Object.assign(findTask(call, { taskId }), readForm(call.world, call.body));
  }),

  staffRoute('get', '/v1/interaction/familyTask/delete', (call) => remove(call, findTask(call, call.query))),

  staffRoute('get', '/v1/interaction/familyTask/cancel', (call) => {
    const task = findTask(call, call.query);
    if (hasBegun(call.world, task)) refuse(400, '任务已经开始，不能撤销');
    remove(call, task);
  }),
];

const checkPublisher = (call: Asker) => checkPermission(call, 'family_task_publish', '发布亲子任务');

function remove(asker: Asker, task: Task) {
  if (!isTaskManager(asker, task)) refuse(403, '只有发布人和园长可以删除任务');
  const { tasks } = babyTasks(asker.world);
  tasks.splice(tasks.indexOf(task), 1);
}

function readForm(world: World, body: unknown) {
  const { startDate, endDate, ...form } = read(body, {
    title: text('任务标题', 50),
    content: text('任务详情', 500_000),
    cover: optional(text('封面'), ''),
    background: optional(text('背景'), ''),
    resource: mediaField,
    startDate: dateTime('开始时间'),
    endDate: dateTime('结束时间'),
    taskCycle: optional(number('任务周期', 0), 0),
    needClockinNum: number('打卡天数', 1),
    templateId: optional(id('模板'), 0),
    templateCate: optional(id('分类'), 0),
  });
  const start = moment(startDate).unix();
  const end = moment(endDate).unix();
  if (end <= start) refuse(400, '结束时间不能早于开始时间');
  if (end <= world.now().unix()) refuse(400, '结束时间不能早于当前时间');
  return { ...form, start, end };
}
