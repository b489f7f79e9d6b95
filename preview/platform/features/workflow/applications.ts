import { userIdOf } from '../../core/account.ts';
import { counter } from '../../core/counter.ts';
import { id, list, number, optional, read, record, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, type Call, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { readAnswers, webAddress } from '../form/schema.ts';
import { findModel, isManager, models } from './models.ts';
import { currentStep, placeOf, statusOf, taskIdOf } from './progress.ts';
import type { Application, Step } from './records.ts';
import { makeApplications } from './seeds.ts';

export const applications = perWorld((world) => ({
  list: makeApplications(world, models(world).list),
  nextId: counter(1_000_001),
}));

/** Returns the application of that id; refuses a user who has nothing to do with it. */
export function findApplication(asker: Asker, instanceId: number | string): Application {
  const found = applications(asker.world).list.find((one) => one.instanceId === Number(instanceId));
  if (!found) return refuse(404, '该申请不存在');
  const { applicantId, process } = found;
  const people = [applicantId, ...process.copyTo, ...process.steps.map(({ staffId }) => staffId)];
  return people.includes(userIdOf(asker.user)) || isManager(asker) ? found : refuse(403, '该申请没有对您开放');
}

/** The applications that wait for that person's decision. */
export const todoOf = (world: World, staffId: number) =>
  applications(world).list.filter((one) => currentStep(one)?.staffId === staffId);

export const applicationRoutes = [
  staffRoute('get', '/v1/affairs/approval/tasks/todo', (call) =>
    listOf(call, todoOf(call.world, userIdOf(call.user)), ({ decisions }) => decisions.length + 1),
  ),
  staffRoute('get', '/v1/affairs/approval/tasks/done', (call) => {
    const placeOfOwnTask = ({ process, decisions }: Application) =>
      decisions.findLastIndex((_, step) => process.steps[step]?.staffId === userIdOf(call.user)) + 1;
    const found = applications(call.world).list.filter((one) => placeOfOwnTask(one) > 0);
    return listOf(call, found, placeOfOwnTask);
  }),
  staffRoute('get', '/v1/affairs/approval/tasks/copy', (call) => {
    const found = applications(call.world).list.filter(({ process }) => process.copyTo.includes(userIdOf(call.user)));
    return listOf(call, found);
  }),
  staffRoute('get', '/v1/affairs/approval/instances/mine', (call) => {
    const found = applications(call.world).list.filter(({ applicantId }) => applicantId === userIdOf(call.user));
    return listOf(call, found, () => 0);
  }),

  staffRoute('get', '/v1/affairs/approval/instances/:id', (call) => {
    const found = findApplication(call, call.params.id);
    const { modelName, process } = found;
    const step = currentStep(found);
    const ownDecision = { show: step?.staffId === userIdOf(call.user), alias: '' };
    return {
      ...{ modelName, nodeType: step?.isTask ? 'TASK' : 'APPROVE', status: statusOf(found) },
      operationPerm: { agree: { ...ownDecision, alias: step?.isTask ? '办理' : '' }, refuse: ownDecision },
      settings: { sign: process.isSigned, allowCancel: true },
    };
  }),
  staffRoute('post', '/v1/affairs/approval/instances', ({ world, user, body }) => {
    const { modelId, answers } = read(body, { modelId: id('审批'), answers: (given) => given });
    const { modelName, schema, process, status } = findModel(world, modelId);
    if (status === 0) refuse(400, '该审批已停用');
    const { list, nextId } = applications(world);
    const application: Application = {
      ...{ instanceId: nextId(), modelId, modelName, schema, process, applicantId: userIdOf(user) },
      ...{ answers: readAnswers(schema, answers), time: world.now().unix(), isWithdrawn: false, decisions: [] },
    };
    list.push(application);
    return { instanceId: application.instanceId, taskId: taskIdOf(application, 0) };
  }),

  staffRoute('put', '/v1/affairs/approval/tasks/:taskId/agree', (call) => decide(call, true)),
  staffRoute('put', '/v1/affairs/approval/tasks/:taskId/refuse', (call) => decide(call, false)),
  staffRoute('put', '/v1/affairs/approval/tasks/:taskId/cancel', (call) => {
    const { instanceId, place } = placeOf(Number(call.params.taskId));
    const found = findApplication(call, instanceId);
    if (place !== 0 || found.applicantId !== userIdOf(call.user)) refuse(403, '只能撤回自己的申请');
    if (statusOf(found) !== 1) refuse(400, '该申请已经结束，不能撤回');
    found.isWithdrawn = true;
  }),
];

function decide(call: Call<'/:taskId'>, isAgreed: boolean) {
  const { instanceId, place } = placeOf(Number(call.params.taskId));
  const found = findApplication(call, instanceId);
  const step = found.process.steps[place - 1];
  if (step?.staffId !== userIdOf(call.user)) refuse(403, '该审批不由您处理');
  if (currentStep(found) !== step) refuse(400, '该审批已经处理过，请刷新后查看');
  const decision = read(call.body, {
    comment: optional(text('意见', 500), ''),
    sign: optional(webAddress, ''),
    attachments: optional(list('附件', record({ name: text('文件名'), type: text('类型'), url: webAddress })), []),
  });
  if (isAgreed && found.process.isSigned && !decision.sign) refuse(400, '请先签名');
  found.decisions.push({ ...decision, isAgreed, time: call.world.now().unix() });
}

/** Applies the filter of the lists; newest first. */
function filtered({ world, query }: Call, found: Application[]): Application[] {
  const filters = read(query, {
    createId: optional(list('发起人', id('发起人'))),
    startTime: optional(number('开始时间'), 0),
    endTime: optional(number('结束时间'), Number.POSITIVE_INFINITY),
    userName: optional(text('发起人'), ''),
    processId: optional(text('审批事项')),
  });
  return found
    .filter(({ applicantId }) => filters.createId?.includes(applicantId) ?? true)
    .filter(({ time }) => time >= filters.startTime && time <= filters.endTime)
    .filter(({ applicantId }) => nameOf(world, applicantId).includes(filters.userName))
    .filter(({ modelId }) => !filters.processId || filters.processId === `process-${modelId}`)
    .sort((a, b) => b.time - a.time);
}

/** A page of the filtered applications. `placeOfOwnTask` returns the `place` of the user's own task for `taskIdOf`. */
function listOf(call: Call, all: Application[], placeOfOwnTask?: (application: Application) => number) {
  const { world, query } = call;
  const found = filtered(call, all);
  const data = pageOf(found, query, 10).list.map((application) => {
    const { instanceId, modelName, schema, answers, applicantId, time } = application;
    const step = currentStep(application);
    return {
      ...{ instanceId, modelName, modelKind: 'CUSTOM', status: statusOf(application) },
      title: `${nameOf(world, applicantId)}的${modelName}`,
      taskId: placeOfOwnTask && taskIdOf(application, placeOfOwnTask(application)),
      ...{ form: schema.properties, formData: answers },
      ...(step && { currentNodeName: nodeName(world, step), currentHandlers: [{ name: nameOf(world, step.staffId) }] }),
      ...{ userName: nameOf(world, applicantId), avatar: school(world).staff.get(applicantId)?.avatar },
      createTime: time,
    };
  });
  return { data, total: found.length };
}

/** A colleague's name, also if they have left. */
export const nameOf = (world: World, staffId: number) => school(world).staff.get(staffId)?.name ?? '已离职';

/** "园长审批" */
export function nodeName(world: World, { staffId, isTask }: Step) {
  const roleId = school(world).staff.get(staffId)?.roleId;
  const role = school(world).roles.find(({ id }) => id === roleId)?.roleName ?? '';
  return role + (isTask ? '办理' : '审批');
}
