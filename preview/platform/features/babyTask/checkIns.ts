import { userIdOf, userKeyOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { id, oneOf, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, parentRoute, route } from '../../core/router.ts';
import { chosenChild } from '../../school/family.ts';
import { school } from '../../school/school.ts';
import { babyTasks, checkInsTo, findTask, hasBegun, hasEnded } from './babyTasks.ts';
import { describeMedia, mediaField } from './media.ts';
import type { CheckIn, Task } from './records.ts';

export const checkInRoutes = [
  route('get', '/v1/interaction/familyTask/clockin/list', (call) => {
    const { type } = read(call.query, { type: oneOf('范围', [1, 2]) });
    const all = checkInsTo(call.world, findTask(call, call.query));
    const found = type === 2 ? all.filter((one) => isOwn(call, one)) : all;
    return { data: { clockinList: pageOf(found, call.query, 10).list.map((one) => describeCheckIn(call, one)) } };
  }),

  route('get', '/v1/interaction/familyTask/clockin/info', (call) => ({
    data: describeCheckIn(call, findCheckIn(call, call.query)),
  })),

  // A new check-in comes with the task's id, a changed one with its own.
  parentRoute('post', '/v1/interaction/familyTask/clockin', (call) => {
    const { clockinId, content, clockinResource } = read(call.body, {
      clockinId: optional(id('打卡')),
      content: text('内容', 500),
      clockinResource: mediaField,
    });
    if (!content.trim()) refuse(400, '请填写内容');
    const written = { content, resource: clockinResource };
    if (clockinId) {
      const checkIn = findCheckIn(call, call.body);
      if (!isOwn(call, checkIn)) refuse(403, '只能修改自己的打卡');
      return { id: Object.assign(checkIn, written).id };
    }

    const task = findTask(call, call.body);
    const { checkIns, nextId } = babyTasks(call.world);
    const checkIn: CheckIn = {
      ...written,
      id: nextId(),
      taskId: task.id,
      studentId: childToCheckIn(call, task).id,
      parentId: userIdOf(call.user),
      time: call.world.now().unix(),
      likes: new Set(),
    };
    checkIns.unshift(checkIn);
    return { id: checkIn.id };
  }),

  // A repeated request still counts as one like.
  route('get', '/v1/interaction/familyTask/like', (call) => {
    const { status } = read(call.query, { status: oneOf('点赞', [1, 2]) });
    const { likes } = findCheckIn(call, call.query);
    if (status === 1) likes.add(userKeyOf(call.user));
    else likes.delete(userKeyOf(call.user));
  }),
];

/** Returns the check-in that a query or a body names; refuses a user who may not see its task. */
export function findCheckIn(asker: Asker, source: unknown): CheckIn {
  const { clockinId } = read(source, { clockinId: id('打卡') });
  const found = babyTasks(asker.world).checkIns.find((one) => one.id === clockinId);
  if (!found) return refuse(404, '该打卡不存在或已删除');
  findTask(asker, found);
  return found;
}

/** Whether the parent wrote it, for the child that is now chosen in the host. */
const isOwn = ({ world, user }: Asker, { parentId, studentId }: CheckIn) =>
  user.app === 'parent' && parentId === userIdOf(user) && studentId === chosenChild(world, user)?.id;

/** Returns the parent's chosen child; refuses if it can't check in now. A family can do so only once a day for each child. */
function childToCheckIn({ world, user }: Asker, task: Task) {
  const child = chosenChild(world, user) ?? refuse(400, '请先选择孩子');
  if (!hasBegun(world, task)) refuse(400, '任务还没有开始');
  if (hasEnded(world, task)) refuse(400, '任务已经结束');
  const ownCheckIns = checkInsTo(world, task, child);
  if (ownCheckIns.length >= task.needClockinNum) refuse(400, '任务已经完成');
  if (ownCheckIns.some(({ time }) => moment(time).isSame(world.now(), 'day'))) refuse(400, '今天已经打过卡了');
  return child;
}

function describeCheckIn(asker: Asker, checkIn: CheckIn) {
  const { world, user } = asker;
  const { id: clockinId, studentId, parentId, content, resource, time, likes } = checkIn;
  const task = findTask(asker, checkIn);
  const student = school(world).students.get(studentId);
  const ownCheckIns = checkInsTo(world, task, { id: studentId });
  return {
    clockinId,
    studentName: student?.name ?? '',
    avatar: school(world).parents.get(parentId)?.avatar ?? '',
    relation: student?.family.find((relative) => relative.parentId === parentId)?.relation ?? 0,
    isMyClockin: isOwn(asker, checkIn) ? 1 : 0,
    clockinTimes: ownCheckIns.length - ownCheckIns.indexOf(checkIn),
    needClockinNum: task.needClockinNum,
    content,
    clockinResource: resource.length > 0 ? resource.map((one) => describeMedia(world, one)) : null,
    createTime: moment(time).format('YYYY-MM-DD HH:mm'),
    commentNum: babyTasks(world).comments.filter(({ checkInId }) => checkInId === clockinId).length,
    likeNum: likes.size,
    isLike: likes.has(userKeyOf(user)) ? 1 : 0,
  };
}
