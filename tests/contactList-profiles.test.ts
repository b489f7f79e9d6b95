import type { Page } from '@playwright/test';
import { photo, pick } from './files';
import { expect, test } from './preview';
import { chooseOption, host, press, sees } from './userActions';

const row = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });
const choose = async (page: Page, name: string, option: string) => {
  await row(page, name).click();
  await chooseOption(page, option);
};

test("a parent completes the child's profile, and each change is saved at once", async ({ page, world }) => {
  const id = await world.id('李沐辰');
  const loadRecord = () => world.as('parent').get<Record<string, unknown>>(`/v1/contact/students/${id}`);
  const before = await loadRecord();
  await world.open({ as: 'parent', open: 'ContactStack?initialRoute=EditStudentInfoScreen' });
  await expect(page.getByText('李沐辰个人信息')).toBeVisible();
  await host(page, 'answer', 'showFlowerReward', null); // or its dialog would cover the page

  await pick(page, () => row(page, '学生头像').click(), photo(300, 300));
  await sees(page, '修改成功');
  // The next save doesn't undo the last one, or what others have changed meanwhile.
  await world.as('father').patch(`/v1/contact/students/${id}/info`, { ...(await loadRecord()), name: '李沐' });
  await choose(page, '性别', '女');
  await expect(row(page, '性别')).toContainText('女');
  await row(page, '我与宝贝的关系').click();
  await expect(page.getByRole('radio', { name: '爸爸' })).toHaveCount(0); // taken by the father
  const father = { parentId: await world.id('李志远'), relation: 9 };
  await world.as('father').patch(`/v1/contact/students/${id}/info`, { ...(await loadRecord()), ...father });
  await chooseOption(page, '叔叔');
  await sees(page, '该关系已被关联，不能在选择');
  await choose(page, '我与宝贝的关系', '姨妈');
  await expect(row(page, '我与宝贝的关系')).toContainText('姨妈');

  const after = await loadRecord();
  expect(after).toMatchObject({ gender: 2, birthday: before.birthday, entryDate: before.entryDate });
  expect(after.avatar).not.toBe(before.avatar);
  expect(after.parentList).toContainEqual(expect.objectContaining({ name: '王雨晴', relation: 18 }));
});

test('a relative is renamed, and a failed save keeps what was typed', async ({ page, world }) => {
  const [id, studentId] = [await world.id('王雨晴'), await world.id('李沐辰')];
  await world.open({
    as: 'parent',
    open: `ContactStack?initialRoute=EditParentInfoScreen&id=${id}&studentId=${studentId}`,
  });
  await row(page, '姓名').click();
  const name = page.getByRole('textbox', { name: '姓名' });
  await expect(name).toBeFocused();
  await name.fill('');
  await press(page, '确认');
  await sees(page, '姓名不能为空!');
  await expect(page.getByText('姓名不能为空!')).toBeHidden();
  await name.fill('王小晴');
  await world.faults({ method: 'PATCH', status: 500, body: { message: '服务器开小差了' }, times: 1 });
  await press(page, '确认');
  await sees(page, '服务器开小差了');
  await expect(name).toHaveValue('王小晴');
  await press(page, '确认');
  await sees(page, '修改成功');
  await expect(name).toBeHidden();
  await expect(row(page, '姓名')).toContainText('王小晴');
});

test('a teacher completes their own profile', async ({ page, world }) => {
  const id = await world.id('张雨婷');
  const loadRecord = () => world.as('teacher').get<Record<string, unknown>>(`/v1/contact/staff?id=${id}`);
  const before = await loadRecord();
  await world.open({ as: 'teacher', open: `ContactStack?initialRoute=EditTeacherDetailScreen&id=${id}` });
  await expect(page.getByText('张雨婷信息')).toBeVisible();
  await host(page, 'answer', 'showFlowerReward', null);
  await choose(page, '学历', '硕士研究生');
  await expect(row(page, '学历')).toContainText('硕士研究生');
  await choose(page, '开始教学年份', '2019');
  await expect(row(page, '开始教学年份')).toContainText('2019');
  await row(page, '入职日期').click();
  await press(page, '确定'); // the wheels start at the day that the row shows
  await sees(page, '修改成功');
  expect(await loadRecord()).toEqual({ ...before, education: 4, teachingStartYear: 2019 });

  await world.faults({ method: 'PATCH', status: 500, body: { message: '服务器开小差了' } });
  await choose(page, '职称', '二级教师');
  await sees(page, '服务器开小差了');
  await expect(row(page, '职称')).not.toContainText('二级教师');
  await world.faults();

  await pick(page, () => row(page, '头像').click(), photo(300, 300));
  await expect.poll(async () => (await world.hostCalls('showFlowerReward')).length).toBe(1);
  await row(page, '手机号码').click();
  expect(await world.hostCalls('launchToChangePhone')).toHaveLength(1);
});
