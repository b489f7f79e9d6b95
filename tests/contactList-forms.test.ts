import type { Page } from '@playwright/test';
import { expect, test, type World } from './preview';
import { press, sees } from './userActions';

type Student = {
  id: number;
  name: string;
  birthday: number;
  entryDate: number;
  gender: number;
  cardList: string[];
  classInfo: { classId: number };
  parentList: { name: string; mobile: string; relation: number }[];
};

const option = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const checkbox = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const relative = (page: Page, index: number) => ({
  name: page.getByPlaceholder('请填写家长名称').nth(index),
  mobile: page.getByPlaceholder('请填写家长手机号').nth(index),
});
const student = async (world: World, name: string) =>
  world.as('teacher').get<Student>(`/v1/contact/students/${await world.id(name)}`);
const sentBodies = async (world: World, method: string, path: string) =>
  (await world.requests(path, method)).map(({ body }) => body);

test('a child joins a class with two relatives and a card', async ({ page, world }) => {
  await world.time('2026-09-01 09:00');
  await world.open({ as: 'teacher', open: 'ContactStack?initialRoute=AddEditStudentScreen' });
  await press(page, '保存');
  await sees(page, '请输入姓名');
  await page.getByPlaceholder('请输入真实姓名').fill('乐小&天');
  await press(page, /^\* 班级/);
  await checkbox(page, '小一班').click();
  await press(page, '确定(1)');
  await press(page, /^出生日期/);
  await option(page, '2023年').click();
  await press(page, '确定');
  await press(page, /^入园日期/);
  await press(page, '确定'); // the wheels start at the day that the row shows, not at the birthday

  await press(page, '添加联系人');
  await expect(page.getByRole('button', { name: /^选择与宝贝的关系/ })).toHaveText([/爸爸/, /妈妈/]);
  await page
    .getByRole('button', { name: /^选择与宝贝的关系/ })
    .first()
    .click();
  await expect(option(page, '妈妈')).toHaveCount(0); // the other relative is the mother already
  await option(page, '外公').click();
  await press(page, '确定');
  await relative(page, 0).name.fill('乐建国');
  await relative(page, 0).mobile.fill('13912340001');
  await relative(page, 1).name.fill('田芳');
  await relative(page, 1).mobile.fill('13912340001');
  await press(page, '保存');
  await sees(page, '手机号码13912340001重复了！');
  await relative(page, 1).mobile.fill('13912340002');

  const cards = page.getByPlaceholder('请填写考勤卡号');
  await press(page, '添加考勤卡');
  await cards.nth(1).fill('AB 12');
  await press(page, '保存');
  await sees(page, '卡号必须由字母或数字组成,考勤卡号2格式错误');
  await cards.nth(1).fill('AB12');
  await press(page, '保存');
  await sees(page, '添加成功');

  const newStudent = await student(world, '乐小&天');
  expect(newStudent).toMatchObject({
    birthday: new Date(2023, 8, 1).getTime() / 1000,
    entryDate: new Date(2026, 8, 1).getTime() / 1000,
    gender: 1,
    cardList: ['AB12'],
    parentList: [
      { name: '乐建国', mobile: '13912340001', relation: 5 },
      { name: '田芳', mobile: '13912340002', relation: 2 },
    ],
  });
});

test("changing a child's name leaves the rest of the record as it was", async ({ page, world }) => {
  const id = await world.id('李沐辰');
  const record = { ...(await student(world, '李沐辰')), birthday: 0, gender: undefined };
  await world.faults({ method: 'GET', path: `/v1/contact/students/${id}`, status: 403, body: {} });
  await world.open({ as: 'teacher', open: `ContactStack?initialRoute=AddEditStudentScreen&studentId=${id}` });
  await press(page, '保存'); // loads the record again, and sends nothing
  await expect(page.getByText('点击重试')).toBeVisible();
  await world.faults({ method: 'GET', path: `/v1/contact/students/${id}`, body: record });
  await press(page, '点击重试');
  const name = page.getByPlaceholder('请输入真实姓名');
  await expect(name).toHaveValue('李沐辰');
  await expect(page.getByText('联系人1')).toHaveCount(0);
  await name.fill('李沐晨');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '保存');
  await sees(page, '更新成功');
  expect(await sentBodies(world, 'PATCH', '/base')).toEqual([
    { ...record, name: '李沐晨', gender: 0, classId: record.classInfo.classId, source: 3 },
  ]);
});

test('when some of several new relatives are refused, only those are sent again', async ({ page, world }) => {
  const id = await world.id('李沐辰');
  await world.open({
    as: 'teacher',
    open: `ContactStack?initialRoute=AddParentScreen&id=${id}&studentName=李沐辰`,
  });
  await expect(page.getByRole('button', { name: /^选择与宝贝的关系/ })).toHaveText(/爷爷/); // father and mother are known
  await press(page, '保存');
  await sees(page, '请检查联系人1的手机号码格式是否正确');
  await press(page, '添加联系人');
  await press(page, '添加联系人');
  const mobiles = ['13912340001', '139', '13500000512'];
  for (const [index, mobile] of mobiles.entries()) await relative(page, index).mobile.fill(mobile);
  await press(page, '保存');
  await sees(page, '139添加失败：手机号码格式不正确\n13500000512添加失败：该手机号已在亲友团中');

  await relative(page, 1).mobile.fill('13912340002');
  await press(page, '删除联系人3');
  await press(page, '保存');
  await sees(page, '添加成功');
  const rows = (await sentBodies(world, 'POST', '/v1/contact/parent/batch')) as { parentList: { mobile: string }[] }[];
  expect(rows.map(({ parentList }) => parentList.map(({ mobile }) => mobile))).toEqual([mobiles, ['13912340002']]);

  // A relative's page, too, loads the family again before it offers any role.
  await world.faults({ method: 'GET', path: `/v1/contact/students/${id}`, status: 403, times: 1 });
  const relativePage = `StudentParentDetailScreen&id=${await world.id('王雨晴')}&studentId=${id}`;
  await world.open({ as: 'teacher', open: `ContactStack?initialRoute=${relativePage}` });
  await press(page, /^角色/);
  await expect(option(page, '叔叔')).toBeVisible();
  await expect(option(page, '爸爸')).toHaveCount(0);
});

test('the principal adds a teacher with role, departments and classes, and edits the record later', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'ContactStack?initialRoute=AddEditTeacherScreen' });
  await page.getByPlaceholder('请输入真实姓名').fill('高小天');
  await page.getByPlaceholder('请输入该老师的手机号码').fill('12912340001');
  await press(page, '保存');
  await sees(page, '请输入正确的手机号');
  await page.getByPlaceholder('请输入该老师的手机号码').fill('13912340001');
  await press(page, '保存');
  await sees(page, '请选择角色');
  await press(page, /^\* 角色/);
  await option(page, '配班老师').click();
  await press(page, '确定');
  await press(page, /^\* 部门/);
  await checkbox(page, '小班组').click();
  await checkbox(page, '中班组').click();
  await press(page, '确定');
  await press(page, /^任教班级/);
  await checkbox(page, '小二班').click();
  await press(page, '确定(1)');
  await page.getByPlaceholder('请填写考勤卡号').fill('AB12');
  await world.faults({ method: 'POST', status: 500, body: { message: '服务器开小差了' }, times: 1 });
  await press(page, '保存');
  await sees(page, '服务器开小差了');
  await press(page, '保存');
  await sees(page, '添加成功');

  const id = await world.id('高小天');
  const stored = () => world.as('principal').get<{ teachList: object; cardList: object }>(`/v1/contact/staff?id=${id}`);
  const before = await stored();
  expect(before).toMatchObject({
    title: '老师',
    role: { name: '配班老师' },
    deptList: [{ name: '小班组' }, { name: '中班组' }],
    teachList: [{ className: '小二班' }],
    cardList: ['AB12'],
  });

  const { teachList, cardList, ...incomplete } = before; // saving must not delete fields that weren't loaded
  await world.faults({ method: 'GET', path: '/v1/contact/staff', body: incomplete, times: 1 });
  await world.open({ as: 'principal', open: `ContactStack?initialRoute=AddEditTeacherScreen&id=${id}` });
  await expect(page.getByRole('button', { name: /^\* 部门/ })).toContainText('小班组,中班组');
  await page.getByPlaceholder('请输入称谓').fill('高老师');
  await press(page, '保存');
  await sees(page, '修改成功');
  expect(await stored()).toEqual({ ...before, title: '高老师' });
});
