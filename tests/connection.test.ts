import { expect, test } from './preview';
import { button, press, sees, webPage } from './userActions';

const NOTICE = 'NoticeStack?initialRoute=NoticeDetailScreen&noticeId=20';
const notice = { method: 'GET', path: '/v1/interaction/notices/20' };

test('requests that fail in a short loss of connection are repeated without a message', async ({ page, world }) => {
  const markAsRead = { method: 'PATCH', path: '/v1/interaction/notices/20/read' };
  await world.faults(
    { ...notice, drop: true, times: 1 },
    { ...notice, status: 502, times: 1 },
    { ...markAsRead, drop: true, times: 1 },
  );
  await world.open({ as: 'parent', open: NOTICE });
  await expect(webPage(page).getByRole('heading', { name: '小一班家长会通知' })).toBeVisible();
  await expect(page.getByRole('alert')).toHaveCount(0);
  expect((await world.requests(notice.path)).map(({ method }) => method)).toEqual(['GET', 'GET', 'GET']);
  expect(await world.requests(markAsRead.path)).toHaveLength(2);
});

test('a response without data shows an error, and the user can retry', async ({ page, world }) => {
  for (const body of [{}, { data: null }]) {
    await world.faults({ ...notice, body });
    await world.open({ as: 'parent', open: NOTICE });
    await expect(page.getByText('数据获取失败！')).toBeVisible();
    await world.faults();
    await press(page, '点击重试');
    await expect(webPage(page).getByRole('heading', { name: '小一班家长会通知' })).toBeVisible();
  }
});

test('one tap on retry reloads everything that has failed on a page', async ({ page, world }) => {
  const paths = ['*/picture-books/home', '*/school/departments'];
  await world.faults(...paths.map((path) => ({ path, status: 429 })));
  await world.open({ as: 'teacher', open: 'BookStack' });
  await sees(page, '数据获取失败！');
  await expect(button(page, '选择班级').last()).toBeVisible();
  await world.faults();
  await press(page, '点击重试');
  await sees(page, '绘本音频');
  await expect(button(page, '小一班').last()).toBeVisible();
});
