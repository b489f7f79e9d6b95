import type { Query } from '../preview/platform/core/request.ts';
import { soundOf } from '../preview/platform/media/sound.ts';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import {
  button,
  card,
  chooseOption,
  host,
  press,
  pressBackKey,
  sees,
  tap,
  visitOtherPage,
  waitForNoToast,
} from './userActions';

const detail = async (world: World) =>
  `ListeningStack?initialRoute=DetailScreen&listeningId=1&organizerUserId=${await world.id('张雨婷')}`;
const sentBodies = async (world: World, path: string, method?: string) =>
  (await world.requests(path, method)).map(({ body }) => body);

test('an uploaded recording whose submission fails can be submitted again without a second record', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: 'ListeningStack?initialRoute=CreateScreen' });
  await press(page, /请选择儿童/);
  await tap(page, '李沐辰');
  await press(page, '确定(1)');
  const choose = () => press(page, /选择录音文件/);
  await pick(page, choose, photo(10, 10));
  await sees(page, '请选择音频文件');
  const recording = { name: '谈话.wav', mimeType: 'audio/wav', buffer: soundOf('1 2 3', 120) };
  await pick(page, choose, recording);
  await press(page, /谈话.wav/);
  await sees(page, /0:0\d \/ 0:01/);
  await pressBackKey(page);

  await world.faults({ path: '*:endRecording', lose: true }, { method: 'GET', path: '*/listening/*', status: 500 });
  await press(page, '保存');
  await sees(page, '记录已创建，录音尚未提交，请再次保存');
  await world.faults({ path: '*:endRecording', status: 409 }); // the recording was submitted already
  await press(page, '保存');
  await sees(page, '创建成功');
  const created = await sentBodies(world, '/listening', 'POST');
  expect(created).toEqual([
    {
      type: 1,
      contextDescription: '',
      studentIds: [await world.id('李沐辰')],
      materials: [],
      fileUrl: expect.stringContaining('listening'),
    },
  ]);
  expect(await world.hostCalls('launch')).toEqual([]);
});

test('a form for a new record that was opened by a link closes together with the recorder', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: 'ListeningStack' });
  await sees(page, '进行中');
  await host(page, 'open', 'rn://ListeningStack?initialRoute=CreateScreen');
  await press(page, /请选择儿童/);
  await tap(page, '李沐辰');
  await press(page, '确定(1)');
  await press(page, '保存');
  await sees(page, '这里由宿主应用录音。');
  await press(page, '开始录音');
  await press(page, '结束录音');
  await expect(page.locator('.root')).toHaveCount(1);
  await sees(page, '正在生成中，请耐心等待。');
});

test('a teacher sees the finished report on a slow connection, too', async ({ page, world }) => {
  const path = '*/listening/1';
  const record = await world.as('teacher').get<{ listening: object }>('/v1/affairs/listening/1');
  const unfinished = { ...record, listening: { ...record.listening, status: 4 } };
  await world.faults({ method: 'GET', path, body: unfinished, times: 1 }, { method: 'GET', path, delay: 3500 });
  await world.open({ as: 'teacher', open: await detail(world) });
  await sees(page, '正在生成中，请耐心等待。');
  await sees(page, /孩子用画讲述了放风筝的经历/);
});

test('saving a record does not delete pictures that failed to load, and asks before it overwrites those of another phone', async ({
  page,
  world,
}) => {
  const materials = ['kite', 'rainbow'].map((thing, index) => ({
    name: `图片${index + 1}.jpg`,
    type: 1,
    url: `/production/photos/${thing}.jpg`,
  }));
  await world.faults({ method: 'GET', path: '*/listening/2', status: 500 });
  await world.open({ as: 'teacher', open: 'ListeningStack?initialRoute=CreateScreen&listeningId=2' });
  await sees(page, '获取倾听记录详情失败');
  await waitForNoToast(page);
  await press(page, '保存');
  await sees(page, '系统错误，请稍后再试'); // shown after the last retry
  expect(await world.requests('/materials')).toEqual([]);
  await world.faults();
  await press(page, '保存'); // loads the record again
  await press(page, '删除图片2');

  await world.as('teacher').patch('/v1/affairs/listening/2/materials', { materials });
  await waitForNoToast(page);
  await press(page, '保存');
  await sees(page, '内容已被他人修改，仍要保存您填写的内容吗？');
  await press(page, '取消');
  await press(page, '返回');
  await press(page, '离开');
  expect(await world.requests('/materials')).toEqual([]);
});

test('a teacher can correct her record even if another phone changes it meanwhile and a request fails', async ({
  page,
  world,
  context,
}) => {
  await world.open({ as: 'teacher', open: await detail(world) });
  const report = card(page, '倾听内容：');
  await button(report, '编辑').click();
  await report.getByRole('textbox').fill('');
  await button(report, '完成').click();
  await sees(page, '不能为空');

  // The report is generated again while she corrects it: her text is kept until the new report is there.
  await report.getByRole('textbox').fill('他想学折纸');
  await waitForNoToast(page);
  await world.as('teacher').post('/v1/affairs/listening/1:regenerateSummary', { teacherSupplement: '他笑了' });
  await world.faults({ method: 'GET', path: '*/listening/1', body: { listening: { status: 4 } }, times: 1 }); // still running
  await button(report, '完成').click();
  await sees(page, '记录正在重新生成，请稍后再保存');
  await expect(report).toContainText('孩子用画讲述了放风筝的经历');
  await button(report, '编辑').click();
  await expect(report.getByRole('textbox')).toHaveValue('他想学折纸');
  await button(report, '完成').click();
  await sees(page, '内容已被他人修改，仍要保存您填写的内容吗？');
  await press(page, '确定');
  await expect(report.getByText('他想学折纸')).toBeVisible();

  // The speaker was renamed meanwhile: the new name is replaced, in the whole talk.
  const naming = { originalSpeakerLabel: '发言人2', newSpeakerLabel: '沐辰' };
  await world.as('teacher').post('/v1/affairs/listening/1/transcript:changeSpeaker', naming);
  await button(card(page, '这是我和妈妈去放风筝'), '编辑').click();
  await page.getByRole('textbox', { name: '发言人' }).fill('李沐辰');
  const words = page.getByRole('textbox', { name: '发言内容' });
  await words.fill('我和妈妈放风筝');
  await world.faults({ method: 'PATCH', status: 500, times: 1 });
  await button(page, '完成').click();
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await waitForNoToast(page);
  await button(page, '完成').click(); // only the text is left to send
  await expect(card(page, '是我的风筝')).toContainText('李沐辰');
  await expect(button(page, '完成')).toHaveCount(0);
  expect(await sentBodies(world, 'transcript:changeSpeaker')).toEqual([
    { listeningId: '1', originalSpeakerLabel: '沐辰', newSpeakerLabel: '李沐辰' },
  ]);

  await button(card(page, '我和妈妈放风筝'), '编辑').click();
  await words.fill('我们去放风筝');
  await press(page, '返回');
  await press(page, '继续填写');
  await press(page, '完成');
  await expect(card(page, '我们去放风筝')).toBeVisible();

  const colleague = await world.open({ as: 'otherTeacher', open: await detail(world) }, await context.newPage());
  await expect(card(colleague, '我们去放风筝')).toContainText('李沐辰');
  await expect(button(colleague, '编辑')).toHaveCount(0);
  await tap(colleague, '0:12');
  await expect(button(colleague, '暂停')).toBeVisible();
  await press(colleague, '导出');
  await press(colleague, '导出文件');
  await sees(colleague, '文件名: 李沐辰的倾听记录.docx');
});

test('the list of records shows the result of the latest filter', async ({ page, world, context }) => {
  const listQueries = async () => (await world.requests('/affairs/listening')).map(({ query }) => query);
  await world.time('2026-11-20 10:00');

  await test.step('a record without an id is shown', async () => {
    // A record without an id can't be loaded. The platform may send null in place of an empty list.
    const staffInfo = { roleId: await world.id('张雨婷'), roleName: '张雨婷' };
    const nameless = { status: 5, staffInfo, studentInfos: null, material: null };
    const record = { listening: { ...nameless, status: null }, summaryContents: '他想学折纸' }; // a record without a state
    await world.faults(
      { path: '*/affairs/listening', body: { list: [nameless] } },
      { path: '*/affairs/listening/1', body: { ...record, materials: null, segments: null } },
    );
    await world.open({ as: 'teacher', open: await detail(world) });
    await sees(page, '他想学折纸');
    await world.open({ as: 'teacher', open: 'ListeningStack' });
    await sees(page, '已结束');
    await expect(button(page, /更多|查看记录/)).toHaveCount(0);
  });

  await test.step('a teacher filters the records by her class, by groups and by two dates', async () => {
    await world.faults();
    await press(page, '筛选');
    await press(page, /^班级/);
    await tap(page, '小一班');
    await press(page, '确定');
    await sees(page, '小班-小一班');
    await page.getByRole('checkbox', { name: '小组' }).click();
    await press(page, '开始日期');
    await press(page, '确定');
    await press(page, '结束日期');
    await chooseOption(page, '19日');
    await sees(page, '结束时间不能小于开始时间');
    await press(page, '结束日期');
    await chooseOption(page, '21日');
    await press(page, '确认');
    await expect
      .poll(async () => (await listQueries()).at(-1))
      .toEqual({
        pageToken: '-1',
        perPage: '3',
        deptId: String(await world.id('小一班')),
        startTime: '2026-11-20',
        endTime: '2026-11-21',
        studentName: '',
        status: '0',
        type: '2',
        tag: '',
      });
  });

  await test.step('a late response to the previous filter is ignored', async () => {
    await world.faults({ path: '*/affairs/listening', delay: 2500, times: 1 });
    const late = page.waitForResponse(/listening\?.*&type=0/);
    await press(page, '筛选');
    await press(page, '重置');
    const child = page.getByPlaceholder('请输入学生姓名');
    await expect(child).toHaveCount(0); // the panel has closed
    await press(page, '筛选');
    await child.fill('没有这个人');
    await press(page, '确认');
    await late;
    await sees(page, '暂无数据');
    await press(page, '筛选');
    await press(page, '重置');
    await sees(page, '进行中');
  });

  await test.step('all loaded records are reloaded with a single request', async () => {
    const endOfList = page.getByText('没有更多数据了');
    await expect(async () => {
      await page.mouse.wheel(0, 4000);
      await expect(endOfList).toBeVisible({ timeout: 100 });
    }).toPass({ intervals: [0] });
    await visitOtherPage(page);
    const isAll = ({ pageToken, perPage }: Query) => pageToken === '-1' && Number(perPage) > 9;
    await expect.poll(async () => (await listQueries()).some(isAll)).toBe(true);
    await expect(endOfList).toBeVisible();
  });

  await test.step('a list whose first page just fills the screen loads the next page by itself', async () => {
    await world.faults({ path: '*/affairs/listening', delay: 500 });
    const colleague = await world.open({ as: 'otherTeacher', open: 'ListeningStack' }, await context.newPage());
    await expect(card(colleague, '学生：').nth(3)).toBeAttached();
  });
});

test('a teacher cancels a talk that has not begun, and then deletes it', async ({ page, world }) => {
  await world.open({ as: 'teacher', open: 'ListeningStack' });
  // The first talk is being recorded, the second one hasn't begun.
  const more = button(page, '更多').nth(1);
  await more.click();
  await tap(page, '取消');
  await sees(page, '确定要取消？');
  await press(page, '确定');
  await sees(page, '取消成功');
  await sees(page, '已取消');
  await expect(button(page, '开始录音')).toHaveCount(0);
  await waitForNoToast(page);
  await more.click();
  await expect(page.getByRole('menuitem')).toHaveText(['删除', '关闭']);
  await tap(page, '删除');
  await press(page, '确定');
  await sees(page, '删除成功');
  const deleted = await world.requests('/listening/3', 'DELETE');
  expect(deleted).toHaveLength(1);
});
