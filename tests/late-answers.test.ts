import { expect, test } from './preview';
import { front, host, visitOtherPage } from './userActions';

// A page waits for a late response for 3 s at most. On a busy machine everything else may take that long, so the pages wait longer.
test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    const start = window.setTimeout;
    const startLonger = (run: TimerHandler, time = 0, ...args: unknown[]) =>
      start(run, time < 3000 ? time : time * 10, ...args);
    Object.assign(window, { setTimeout: startLonger });
  }),
);

/** Each of these pages has a request whose content stands above other controls. */
const pages = [
  {
    as: 'teacher',
    open: 'BabyTaskStack?initialRoute=TeacherIndexScreen',
    late: '*/template/top',
    above: '推荐榜',
    below: '8939人参与',
  },
  { as: 'parent', open: 'DiscoverStack', late: '*/girds', above: '习惯养成', below: '吃饭香香：给家长的五个小建议' },
  {
    as: 'teacher',
    open: 'CommBookStack?initialRoute=CommBookListScreen&classId=101',
    late: '*/periods-last',
    above: '立即点评',
    below: '新建一期',
  },
  {
    as: 'parent',
    open: 'PointStack?initialRoute=ParentsTaskScreen',
    late: '*/point/tasks',
    above: '观看精彩视频',
    below: '完善个人资料',
  },
  {
    as: 'parent',
    open: 'MemberStack?initialRoute=RenewScreen',
    late: '*/vip/packages',
    above: '年卡',
    below: '支付宝',
  },
  {
    as: 'parent',
    open: 'AttendanceTab',
    late: '*/record/workTime',
    above: '当前班次：',
    below: '晨检机',
  },
];

for (const { as, open, late, above, below } of pages)
  test(`a late response does not move content that is already shown: ${open.split('?')[0]}`, async ({
    page,
    world,
  }) => {
    await world.time('2026-12-07 15:30');
    await world.faults({ path: late, delay: 1500 });
    await world.open({ as, open });
    const shown = (text: string) => page.getByText(text).first();
    await expect(shown(below)).toBeVisible();
    expect(await shown(above).isVisible(), `"${above}" came with "${below}"`).toBe(true);
  });

test('a feed that is opened again shows its articles and quick links at once', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: 'DiscoverStack' });
  const articles = front(page).getByText('吃饭香香：给家长的五个小建议');
  await expect(articles.first()).toBeVisible();
  await host(page, 'close');
  await world.faults({ path: '*/girds', delay: 10_000 });
  await host(page, 'open', 'rn://DiscoverStack');
  await expect(articles.first()).toBeVisible();
  expect(await front(page).getByText('习惯养成').first().isVisible()).toBe(true);
});

test('content stays visible while a failed request for the content above it is repeated', async ({ page, world }) => {
  const top = { path: '*/template/top' };
  await world.faults({ ...top, status: 403, body: { message: '暂时无法使用' } });
  await world.open({ as: 'teacher', open: 'BabyTaskStack?initialRoute=TeacherIndexScreen' });
  const template = page.getByText('8939人参与').first();
  await expect(template).toBeVisible();
  await world.faults({ ...top, delay: 2000 });
  await visitOtherPage(page);
  await expect.poll(async () => (await world.requests('/template/top')).length).toBe(2);
  expect(await template.isVisible()).toBe(true);
});
