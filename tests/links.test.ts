import { expect, test } from './preview';
import { front, host, tap } from './userActions';

test("a link's parameters go only to the screen that it opens, not to the next screens", async ({ page, world }) => {
  await world.open({ as: 'principal', open: 'CommonStack?initialRoute=AddressScreen&id=1' });
  await tap(page, '添加地址');
  await expect(page.getByRole('heading', { name: '新建收货地址' })).toBeVisible();
  await expect(page.getByPlaceholder('收货人姓名（必填）')).toHaveValue('');
});

test('a link with a wrong name for a child or a class opens a screen that shows the right name', async ({
  page,
  world,
}) => {
  const [child, group] = [await world.id('李沐辰'), await world.id('小一班')];
  await world.open({ as: 'teacher' });
  for (const [link, title] of [
    [
      `CommBookStack?initialRoute=CommentDetailScreen&periodId=10101&studentId=${child}&studentName=王一一`,
      '李沐辰点评',
    ],
    [`AttendanceStack?initialRoute=PersonalDetailsScreen&userId=${child}&userType=2&name=王一一`, '李沐辰'],
    [`ContactStack?initialRoute=ClassStudentListScreen&classId=${group}&className=大二班`, '小班-小一班'],
    [`AttendanceStack?initialRoute=ModifyResultsScreen&modifyUser=${child}&name=王一一`, '校园签到'],
  ] as const) {
    await host(page, 'open', `rn://${link}`);
    await expect(front(page).getByRole('heading', { name: title, exact: true })).toBeVisible();
    await expect(front(page).getByText('王一一')).toHaveCount(0);
  }
  // For a child that the school has deleted, the name in the link is better than none.
  await world.faults({ path: '*/students/*', method: 'GET', status: 404, body: { message: '学生不存在' } });
  const deletedChild = 'AttendanceStack?initialRoute=PersonalDetailsScreen&userId=1&userType=2&name=王一一';
  await host(page, 'open', `rn://${deletedChild}`);
  await expect(front(page).getByRole('heading', { name: '王一一' })).toBeVisible();
  await world.faults();

  // The page loads who gets the book before it lends it.
  await host(
    page,
    'open',
    `rn://BookStack?initialRoute=BookDetailScreen&type=borrow&isbn=9787532150120&studentId=${child}`,
  );
  await expect(front(page).getByText('李沐辰')).toBeVisible();

  // A parent's page shows the child that is selected in the host, and counts that child's days.
  const [selected, brother] = [await world.id('陈一诺'), await world.id('陈一鸣')];
  const summary = `AttendanceStack?initialRoute=MonthlySummaryScreen&userId=${brother}&userType=2`;
  await world.open({ as: 'siblings', open: summary });
  await expect(page.getByText('陈一诺', { exact: true })).toBeVisible();
  await expect(page.getByText(/^出勤/)).toBeVisible();
  const [{ query } = { query: {} }] = await world.requests('/myMonthStat');
  expect(query).toMatchObject({ statisUser: String(selected) });
});

test("a link can't open a page that depends on an earlier page, nor fill in the phone number to invite", async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'GrowthArchivesStack?screen=MyInfo&params=x&state=x' });
  await expect(page.getByRole('heading', { name: '成长档案' })).toBeVisible();
  await expect(page.getByRole('heading', { name: '我的资料' })).toHaveCount(0);

  await world.open({
    as: 'parent',
    open: 'FriendsStack?initialRoute=SetInviteTelScreen&phone=13911112222&invitedId=3',
  });
  const numbers = page.getByRole('textbox');
  await expect(numbers.first()).toBeVisible();
  await expect(page.getByRole('button', { name: '提交' })).toBeVisible();
  expect(await numbers.evaluateAll((all) => all.map((field) => (field as HTMLInputElement).value).join(''))).toBe('');
});
