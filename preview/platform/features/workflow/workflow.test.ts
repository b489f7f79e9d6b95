/*
 * Runs the approval requests of the app against a preview school, with one phone for each of four
 * people. The single test follows an application from the design of its model through two
 * approvers to a refusal, then withdraws a second one. Its steps build on each other, so their
 * order can't be changed.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/workflow/requests/applications.ts')),
  ...(await import('#/screens/workflow/requests/lists.ts')),
  ...(await import('#/screens/workflow/requests/listQuery.ts')),
  ...(await import('#/screens/workflow/requests/models.ts')),
  ...(await import('#/services/requestClient.ts')),
  ...(await import('#/services/serviceAddresses.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  // The `empty` scene has no models or applications, so the lists can be compared with exactly
  // what the test creates.
  school = await openSchool('empty');
});
afterAll(() => school.close());

type Phone = Awaited<ReturnType<typeof load>>;
const model = {
  modelName: '采购申请',
  questions: [{ key: 'amount', title: '金额', widget: 'amountNumber', required: true }],
  isSigned: true,
};
/** Sends a request as the hosted pages do. */
const send = ({ requestClient, eduUrl }: Phone, path: 'models' | 'instances', data: object) =>
  requestClient<{ modelId: number; instanceId: number; taskId: number }>({
    url: eduUrl`/v1/affairs/approval/${path}`,
    method: 'post',
    data,
  });

test('an application goes from one approver to the next, and all lists show the same status', async () => {
  const principal = await school.phone('principal', load);
  const director = await school.phone('director', load);
  const teacher = await school.phone('teacher', load);
  const nurse = await school.phone('nurse', load);
  const query = principal.buildApprovalListQuery({}, 1);
  // The director decides first, then the principal. isTask is left out and read as false.
  const steps = [director, principal].map(({ teacherId }) => ({ staffId: teacherId }));

  const design = { ...model, steps, copyTo: [{ staffId: nurse.teacherId }] };
  await expect(send(teacher, 'models', design)).rejects.toThrow('没有管理审批的权限');
  const { modelId } = await send(principal, 'models', design);
  expect(await teacher.getMyApproval()).toMatchObject([{ items: [{ modelId, modelName: '采购申请' }] }]);

  await expect(send(teacher, 'instances', { modelId, answers: {} })).rejects.toThrow('请填写金额');
  // The amount is sent as text and expected back as the number 300.
  const { instanceId, taskId } = await send(teacher, 'instances', { modelId, answers: { amount: '300' } });
  // Only the person whose step is due has something to do, so the principal's list stays empty
  // until the director has agreed.
  expect(await principal.getMyTodoApproval(query)).toEqual([]);
  const [todo] = await director.getMyTodoApproval(query);
  expect(todo).toMatchObject({ instanceId, formData: { amount: 300 }, userName: '张雨婷', total: 1 });
  expect(await director.getMyTodoApproval({ ...query, userName: '何静' })).toEqual([]);

  const task = todo?.taskId ?? 0;
  const decision = { taskId: task, sign: '', comment: '同意', attachments: [] };
  await expect(principal.agreeApproval(decision)).rejects.toThrow('该审批不由您处理');
  // The model has isSigned set, so agreeing needs a signature. Both refused attempts must leave
  // the step open, or the signed one below would fail.
  await expect(director.agreeApproval(decision)).rejects.toThrow('请先签名');
  await director.agreeApproval({ ...decision, sign: 'https://store/sign.png' });
  await expect(director.rejectApproval(decision)).rejects.toThrow('该审批已经处理过');
  // Still in progress: one of two steps is decided.
  expect(await director.getDoneApproval(query)).toMatchObject([{ taskId: task, status: 1 }]);

  const [next] = await principal.getMyTodoApproval(query);
  // The task comes from the principal's own list, since each step has its own task id. Refusing
  // works with an empty sign even though the model asks for signatures.
  await principal.rejectApproval({ ...decision, taskId: next?.taskId ?? 0, comment: '本月预算已用完' });
  // One refusal gives status 3 for both approvers, the recipient of the copy and the applicant
  // alike.
  for (const list of [director.getDoneApproval, principal.getDoneApproval, nurse.getCopyApproval, teacher.getMyApply]) {
    expect(await list(query)).toMatchObject([{ instanceId, status: 3 }]);
  }
  await expect(teacher.cancelApproval(taskId)).rejects.toThrow('不能撤回');

  // A second application is needed, because the first one is finished and can't be withdrawn any
  // more.
  const again = await send(teacher, 'instances', { modelId, answers: { amount: 200 } });
  await teacher.cancelApproval(again.taskId);
  expect(await director.getMyTodoApproval(query)).toEqual([]);
  expect(await teacher.getApprovalDetail(again.instanceId, again.taskId)).toMatchObject({ status: 4 });
});
