import type { Page } from '@playwright/test';
import { expect, test, type World } from './preview';
import { button, front, press, sees } from './userActions';

const card = (page: Page, number: string) => front(page).getByText(`考勤卡：${number}`, { exact: true });
const field = (page: Page) => page.getByPlaceholder('请输入卡号');

const ownerOf = async (world: World, child: string) => ({ id: await world.id(child), userType: 0 });

/** Replaces the cards that the child has. */
async function giveCards(world: World, child: string, ...cardList: string[]) {
  const owner = await ownerOf(world, child);
  await world.as('principal').patch(`/v1/contact/cards/${owner.id}`, { ...owner, cardList });
}

async function cardsOf(world: World, child: string) {
  const { id, userType } = await ownerOf(world, child);
  const path = `/v1/contact/cards?id=${id}&userType=${userType}`;
  return (await world.as('principal').get<{ cardList: string[] }>(path)).cardList;
}

async function search(page: Page, keyword: string) {
  await page.getByPlaceholder('请输入要搜索人员/考勤卡号').fill(keyword);
  await page.keyboard.press('Enter');
}

test('a parent binds a card to a child, and the principal finds it, unbinds it and invites the family to bind a new one', async ({
  page,
  world,
  context,
}) => {
  await giveCards(world, '李沐辰');
  await world.open({ as: 'parent', open: 'AttendanceTab' });
  await page.getByRole('tab', { name: '设置' }).click();
  await press(page, '绑定考勤卡');
  await field(page).fill(' 123456789 ');
  await press(page, '确定');
  await sees(page, '请输入正确的卡号');
  await field(page).fill(' 1234567890 ');
  await press(page, '确定');
  await sees(page, '绑定成功');
  await expect(card(page, '1234567890')).toBeVisible();
  await expect(field(page)).toHaveValue('');

  const school = await world.open({ as: 'principal', open: 'AttendanceTab' }, await context.newPage());
  await school.getByRole('tab', { name: '设置' }).click();
  await press(school, '学生考勤卡管理');
  await school.getByRole('tab', { name: '绑卡统计' }).click();
  const childrenWithoutCard = Number((await school.getByText(/^未绑卡：\d+$/).innerText()).split('：')[1]);
  await press(school, '按学生姓名/考勤卡号搜索');
  await search(school, '1234567890');
  await press(school, '李沐辰的考勤卡');
  await press(school, '解绑');
  await press(school, '取消');
  await press(school, '解绑');
  await press(school, '确定');
  await sees(school, '解绑成功');
  await sees(school, '没有找到相关联系人');
  await search(school, '李沐辰');
  await press(school, '邀请绑卡');
  await press(school, '知道了');
  const [invitation] = await world.hostCalls('share', school);
  expect(invitation?.args).toMatchObject([{ type: 0, title: '邀请你绑定考勤卡' }]);
  expect(JSON.stringify(invitation?.args)).toContain('/cardBindingGuide"');
  await press(school, /^李沐辰/);
  await sees(school, '未绑定考勤卡');
  await press(school, '返回');
  await press(school, '返回');
  await sees(school, `未绑卡：${childrenWithoutCard + 1}`);
});

test("binding a card keeps those that others have bound meanwhile, and isn't possible while the cards can't be loaded", async ({
  page,
  world,
}) => {
  await giveCards(world, '李沐辰', '1000000001');
  await giveCards(world, '陈一诺', '5000000005');
  await world.faults({ method: 'GET', path: '/v1/contact/cards', body: {} });
  await world.open({ as: 'father', open: 'FaceStack?initialRoute=BindCardScreen' });
  await sees(page, '数据获取失败！');
  await field(page).fill('2000000002');
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  expect(await world.requests('', 'PATCH')).toEqual([]);
  await world.faults();
  await press(page, '点击重试');
  await expect(card(page, '1000000001')).toBeVisible();

  await giveCards(world, '李沐辰', '1000000001', '3000000003');
  await field(page).fill('5000000005');
  await press(page, '确定');
  await sees(page, '考勤卡号5000000005已被陈一诺使用');
  await press(page, '返回');
  await press(page, '继续填写');
  await field(page).fill('2000000002');
  await press(page, '确定');
  await expect(card(page, '2000000002')).toBeVisible();
  expect(await cardsOf(world, '李沐辰')).toEqual(['1000000001', '3000000003', '2000000002']);

  await world.faults({ method: 'GET', path: '/v1/contact/cards', delay: 1000 });
  for (const place of [2, 1]) {
    await button(page, '解绑').nth(place).click(); // the second time, the page is still reloading after the first
    await press(page, '确定');
    await expect(page.getByText('确认解绑?')).toBeHidden();
  }
  expect(await cardsOf(world, '李沐辰')).toEqual(['1000000001']);
});

test('a child whose last card is unbound moves to the list of children without a card', async ({ page, world }) => {
  await giveCards(world, '李沐辰', '1000000001', '2000000002');
  await world.open({ as: 'teacher', open: 'AttendanceStack?initialRoute=StudentCardScreen' });
  await expect(page.locator('iframe').contentFrame().getByText('考勤卡丢了怎么办？')).toBeVisible();
  await page.getByRole('tab', { name: '绑卡统计' }).click();
  await press(page, /^小班-小一班/);
  const child = front(page).getByText('李沐辰', { exact: true });
  await page.getByRole('tab', { name: '已绑卡' }).click();
  await child.click();
  await giveCards(world, '李沐辰', '1000000001', '2000000002', '3000000003');
  for (const remaining of [['1000000001', '3000000003'], ['1000000001'], []]) {
    await press(page, '解绑');
    await press(page, '确定');
    await expect.poll(() => cardsOf(world, '李沐辰')).toEqual(remaining);
    await expect(page.getByText(/^考勤卡：/)).toHaveText(remaining.map((number) => `考勤卡：${number}`));
  }
  await page.getByRole('tab', { name: '未绑卡' }).click();
  await expect(child).toBeInViewport();
});
