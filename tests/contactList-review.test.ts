import { expect, test } from './preview';
import { press, sees, tap, waitForNoToast } from './userActions';

const review = (bizId: number, type: number) =>
  `ContactStack?initialRoute=CheckUserEditScreen&bizId=${bizId}&type=${type}`;
type Sent = { bizId: number };

test("the principal corrects a child's application and admits the child to the class", async ({ page, world }) => {
  const classId = await world.id('小一班');
  const relList = [{ relation: 2, mobile: '13700000002' }];
  const { bizId } = await world
    .as('parent')
    .post<object, Sent>('/v1/contact/scan/student', { userName: '江小雨', gender: 1, classId, relList });

  await world.faults({ path: '*/student/info', status: 500, times: 6 });
  await world.open({ as: 'principal', open: review(bizId, 2) });
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await world.faults();
  await press(page, '点击重试');

  const name = page.getByRole('textbox', { name: '姓名' });
  await expect(name).toHaveValue('江小雨');
  await expect(page.getByRole('textbox', { name: '妈妈' })).toHaveValue('13700000002');
  await page.getByRole('textbox', { name: '爸爸' }).fill('13700000002');
  await waitForNoToast(page);
  await press(page, '同意入园');
  await sees(page, '请勿填写重复的手机号码');
  await page.getByRole('textbox', { name: '爸爸' }).fill('13700000001');
  await press(page, '性别 男');
  await page.getByRole('menuitem', { name: '女' }).click();
  await name.fill('江小鱼');

  await world.faults({ path: '*/student/audit', delay: 300 });
  await press(page, '同意入园');
  await sees(page, '审核完成');
  await expect.poll(() => world.hostCalls('onBackPressed')).toHaveLength(1);

  const { list } = await world
    .as('teacher')
    .get<{ list: { name: string; parentCount: number }[] }>(`/v1/contact/students/enrollment?classId=${classId}`);
  expect(list.find(({ name }) => name === '江小鱼')).toMatchObject({ parentCount: 2 });
  const [sent] = await world.requests('/student/audit');
  expect(sent?.body).toMatchObject({ gender: 2, birthday: 0, mobile: '' }); // nobody has given a date
});

test('the principal has to choose a department to admit a teacher, and rejects another one with a reason', async ({
  page,
  world,
}) => {
  const apply = (userName: string, mobile: string) =>
    world.as('parent').post<object, Sent>('/v1/contact/scan/teacher', { userName, gender: 2, mobile });
  const { bizId } = await apply('许文静', '13700000011');
  await world.open({ as: 'principal', open: review(bizId, 1) });
  await press(page, '同意入园');
  await expect(page.getByText('请选择所属部门')).toHaveCount(2); // in a toast and under the field
  await press(page, '所属部门 请选择');
  await tap(page, '小班组');
  await press(page, '确定');
  await press(page, '任教班级 请选择');
  await page.getByRole('checkbox', { name: '小一班' }).click();
  await press(page, '确定(1)');
  await press(page, '同意入园');
  await sees(page, '审核完成');
  expect(await world.id('许文静')).toBeGreaterThan(0);

  const other = await apply('钱多多', '13700000012');
  await world.open({ as: 'principal', open: review(other.bizId, 1) });
  await page.getByRole('textbox', { name: '姓名' }).fill('钱多');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '审核不通过');
  await page.getByPlaceholder('请输入不通过原因').fill('暂不招聘');
  await press(page, '确定');
  await sees(page, '审核完成');
  const [rejection] = await world.requests('/v1/contact/scan/audit');
  expect(rejection?.body).toEqual({ bizIds: [String(other.bizId)], status: 2, remark: '暂不招聘' });
});
