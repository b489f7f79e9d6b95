/*
 * Plays one form through its whole life against a school that starts without forms. A principal, a
 * teacher and two families each get a phone with the app's real request modules, and the steps
 * build on each other: create, submit, correct, list, switch off. Refusals are checked by their
 * message.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

/**
 * The imports run only when a phone calls this, not when the test file loads.
 */
const load = async () => ({
  ...(await import('#/screens/form/requests.ts')),
  ...(await import('#/services/requestClient.ts')),
  ...(await import('#/services/serviceAddresses.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool('empty');
});
afterAll(() => school.close());

type Phone = Awaited<ReturnType<typeof load>>;
/** Sends a request as the hosted pages do. */
const send = ({ requestClient, eduUrl }: Phone, method: string, path: string[], data: object) =>
  requestClient<{ instanceId: number; submitId: number }>({
    url: [eduUrl`/v1/affairs/customform`, ...path].join('/'),
    method,
    data,
  });

/**
 * The questions carry their own keys, so the answers below can name them. Without an endDate the
 * form never closes.
 */
const design = {
  instanceName: '聚会带什么',
  audience: 1,
  isRepeat: 0,
  questions: [
    { key: 'what', title: '带什么', widget: 'input', required: true },
    { key: 'help', title: '帮忙', widget: 'checkboxes', options: ['拍照', '布置'] },
  ],
};

test('each family submits a form once and can correct it, and the principal sees all submissions', async () => {
  const principal = await school.phone('principal', load);
  const teacher = await school.phone('teacher', load);
  const mother = await school.phone('parent', load);
  const other = await school.phone('siblings', load);

  await expect(send(teacher, 'post', [], design)).rejects.toThrow('没有管理台账的权限');
  const { instanceId } = await send(principal, 'post', [], design);
  // No template was named, so the form falls into category 3, whose name is expected here.
  expect(await mother.getPendingSubmitList()).toMatchObject([{ instanceId, cateName: '园务登记' }]);
  expect(await teacher.getPendingSubmitList()).toEqual([]);
  // Audience 1 means families, so the teacher gets -1 and an empty pending list.
  expect(await teacher.getSubmitStatus(instanceId)).toMatchObject({ isSubmit: -1 });

  const answers = { what: '水果', help: ['拍照'] };
  const submit = (phone: Phone, entered: object) => send(phone, 'post', ['submit'], { instanceId, answers: entered });
  await expect(submit(mother, {})).rejects.toThrow('请填写带什么');
  // Here the required question is answered, so the refusal comes from a choice that is not among
  // the options.
  await expect(submit(mother, { what: '水果', help: ['做饭'] })).rejects.toThrow('请选择帮忙');
  await expect(submit(mother, { ...answers, removed: '3' })).rejects.toThrow('表单内容已更改');
  const { submitId } = await submit(mother, answers);
  await expect(submit(mother, answers)).rejects.toThrow('不能重复提交');
  await submit(other, { what: '饼干' });

  await expect(send(other, 'put', ['submit', String(submitId)], { answers })).rejects.toThrow('只能查看自己的提交');
  await send(mother, 'put', ['submit', String(submitId)], { answers: { ...answers, what: '蛋糕' } });

  expect(await principal.getForm({ isSubmit: 1 })).toMatchObject([{ instanceId, submitNum: 2 }]);
  const all = await principal.getFormList({ submitUser: '', page: 1, pageSize: 10, instanceId });
  // Sorted, so that the test does not depend on the order of the list.
  expect(all.map(({ submitUserName }) => submitUserName).sort()).toEqual(['李沐辰妈妈', '陈一诺妈妈']);
  const own = await mother.getFormList({ submitUser: mother.parentId, page: 1, perPage: 10 });
  expect(own.map(({ content }) => JSON.parse(content))).toEqual([{ ...answers, what: '蛋糕' }]);
  await expect(mother.getFormList({ submitUser: '', page: 1, pageSize: 10, instanceId })).rejects.toThrow(
    '只能查看自己',
  );

  await principal.changeFormStatus({ id: instanceId, status: 0 });
  // This family has already submitted, yet the expected message is the one for a form that is
  // switched off, so that check has to come before the one for repeats.
  await expect(submit(other, answers)).rejects.toThrow('当前表单已停用');
});
