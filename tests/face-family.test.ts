import type { Page } from '@playwright/test';
import { crop, photo, pick } from './files';
import { expect, test, type World } from './preview';
import { chooseOption, front, host, press, sees, tap } from './userActions';

const button = (page: Page, name: string) => front(page).getByRole('button', { name, exact: true });
const agree = (page: Page) => page.getByRole('checkbox', { name: '我已阅读并同意' }).last().click();

async function upload(page: Page) {
  await pick(page, () => press(page, '上传本地照片'), photo(900, 600));
  await crop(page);
  await sees(page, '已完成');
}

/** A moment of a class with four photos, the first of which shows the child. */
async function showMoment(world: World, className: string, child: string, title: string) {
  const ids = [[await world.id(child)], [], [], []];
  const media = ids.map((studentIds, place) => ({ type: 1, url: `/production/photos/${place}/kite.jpg`, studentIds }));
  const classId = await world.id(className);
  await world.as('principal').post('/v1/moments', { classId, title, content: '大家都很开心', media });
}

const ownFace = (studentId: number) => ({
  ...{ studentId, relation: '学生本人', isStudentSelf: true },
  faceUrl: '/production/people/girl-3.png',
});

test('a parent is led from the empty album to the face of the child, which fills it', async ({ page, world }) => {
  await showMoment(world, '小一班', '李沐辰', '冬至包饺子');
  await world.open({ as: 'parent', open: 'AlbumStack' });
  await sees(page, '还没有珍贵瞬间');
  await press(page, '在园时光说明');
  await sees(page, '为什么这里没有内容？');
  await press(page, '知道了');
  await press(page, '去录宝贝人脸');
  await press(page, '添加学生本人的人脸');
  await sees(page, '请先阅读和同意底部的协议');
  await press(page, '确定');
  await agree(page);
  await press(page, '添加学生本人的人脸');
  await upload(page);
  await sees(page, '人脸等待注册');
  await press(page, '返回');

  await sees(page, '冬至包饺子');
  const bare = (createTime: string) => ({ createTime, actionMedia: null, publisherAvatar: null }); // not even an id
  const actionsInfo = ['2026-11-30 08:00', '2026-11-29 08:00'].map(bare);
  await world.faults({ path: '*student-garden-actions', body: { actionsInfo }, times: 1 });
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '2026-11-30 08:00');
  await sees(page, '2026-11-29 08:00');
  await host(page, 'emit', 'activity_on_resume');
  await button(page, '查看图片3').first().click();
  await sees(page, '3 / 4');
});

test("a family's faces are replaced, added and taken away", async ({ page, world }) => {
  const sent = async (method: string) => (await world.asked('', method)).filter(({ path }) => path.includes('/faces'));
  await world.faults({ path: '/v1/contact/faces/status', status: 403, times: 1 });
  await world.open({ as: 'parent', open: 'FaceStack?initialRoute=ParentFaceScreen&name=李沐辰' });
  await sees(page, '请录入学生人脸'); // the one that every school has use for
  await host(page, 'emit', 'activity_on_resume');
  await press(page, '上传爸爸的人脸'); // which asks for no agreement again
  await upload(page);
  await sees(page, '人脸等待注册');
  expect((await sent('PUT')).map(({ body }) => body)).toMatchObject([{ relation: '爸爸' }]);

  await world.faults({ path: '/v1/contact/faces/info', body: { isNeedBindCard: 1, faceList: [] } });
  await host(page, 'emit', 'activity_on_resume');
  await expect(button(page, '查看爸爸的人脸')).toHaveCount(0);
  await agree(page);
  await press(page, '上传奶奶的人脸');
  await sees(page, '需要先绑定考勤卡');
  await press(page, '去绑卡');
  await expect(page.getByRole('heading', { name: '绑定考勤卡' })).toBeVisible();
  await world.faults();
  await press(page, '返回');
  await expect(button(page, '查看爸爸的人脸')).toBeVisible();
  await press(page, '上传奶奶的人脸');
  await upload(page);
  await expect(button(page, '查看奶奶的人脸')).toBeVisible();
  expect((await sent('POST')).map(({ body }) => body)).toMatchObject([{ studentId: '511', relation: '奶奶' }]);
  const [task, ...others] = await world.asked('/point/tasks', 'POST');
  expect(task?.body).toEqual({ taskId: 'face_upload' });
  expect(others).toEqual([]); // a face that is replaced earns nothing

  await world.faults({ method: 'DELETE', status: 500, times: 1 });
  await press(page, '删除爸爸的人脸');
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  const before = await world.as('father').get<object>('/v1/contact/faces/info');
  await world.faults({ path: '/v1/contact/faces/info', body: before, delay: 2000, times: 1 });
  const late = page.waitForResponse(/faces\/info/);
  await host(page, 'emit', 'activity_on_resume');
  await press(page, '确定');
  await expect(button(page, '添加爸爸的人脸')).toBeVisible();
  await late;
  await expect(button(page, '添加爸爸的人脸')).toBeVisible();
  await expect(button(page, '查看奶奶的人脸')).toBeVisible();
});

test('nothing of one child stands under the other', async ({ page, world }) => {
  const [sister, brother] = [await world.id('陈一诺'), await world.id('陈一鸣')];
  await world.as('siblings').post('/v1/contact/faces', ownFace(sister));
  await showMoment(world, '大一班', '陈一诺', '姐姐的合唱');
  await showMoment(world, '小二班', '陈一鸣', '弟弟的积木');

  await world.open({ as: 'siblings', open: 'AlbumStack' });
  await sees(page, '姐姐的合唱');
  await host(page, 'open', 'rn://FaceStack?initialRoute=ParentFaceScreen');
  await expect(button(page, '查看学生本人的人脸')).toBeVisible();

  await host(page, 'switchChild', '陈一鸣');
  await host(page, 'open', 'rn://FaceStack?initialRoute=ParentFaceScreen');
  await expect(button(page, '添加学生本人的人脸')).toBeVisible();
  await host(page, 'open', 'rn://AlbumStack');
  await expect(button(page, '去录宝贝人脸')).toBeVisible();
  await expect(front(page)).not.toContainText('姐姐的合唱');
  await world.as('siblings').post('/v1/contact/faces', ownFace(brother));
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '弟弟的积木');

  // Back on the sister's page, which goes on with her faces.
  await host(page, 'close');
  await host(page, 'close');
  await press(page, '上传学生本人的人脸');
  await upload(page);
  await press(page, '删除学生本人的人脸');
  await press(page, '确定');
  await expect(button(page, '添加学生本人的人脸')).toBeVisible();
  const faceOf = async (id: number) =>
    (await world.as('principal').get<{ faceList: object[] }>(`/v1/contact/faces/info?studentId=${id}`)).faceList;
  expect(await faceOf(sister)).toHaveLength(0);
  expect(await faceOf(brother)).toMatchObject([{ faceUrl: ownFace(brother).faceUrl }]);
});

test('teachers see who is missing in a class; without a terminal the child alone counts', async ({ page, world }) => {
  const tabs = async (...names: string[]) => {
    for (const name of names) await expect(page.getByRole('tab', { name, exact: true })).toBeVisible();
  };
  const people = (...names: string[]) => names.map((name, id) => ({ id: id + 1, name, faceUrl: '' }));
  const lists = { unenrolledList: people(...'赵钱孙李周吴郑'), enrolledList: people('') };
  await world.faults({ path: '/v1/contact/faces', body: lists, times: 1 });
  await world.open({ as: 'teacher', open: 'FaceStack?initialRoute=ParentFaceListScreen' });
  await tabs('未录入 (7)', '已录入 (1)');
  await expect(page.getByText('完成率')).toHaveCount(0);
  await page.getByRole('tab', { name: '已录入 (1)' }).click();
  await sees(page, '未知名');

  await world.as('principal').put('/v1/contact/faces/status', { status: 0 });
  await world.faults({ path: '/v1/contact/faces', body: lists, times: 1 });
  await host(page, 'emit', 'activity_on_resume');
  await expect(page.getByText('完成率为13%')).toBeVisible();

  await world.faults({ path: '/v1/contact/faces', status: 403, times: 1 });
  await press(page, '小一班');
  await chooseOption(page, '小二班');
  await sees(page, '数据获取失败！');
  await press(page, '点击重试');
  await expect(page.getByRole('tab', { name: /^已录入/, selected: true })).toBeVisible();
  await page.getByRole('tab', { name: /^未录入/ }).click();
  await tap(page, '陈一鸣');
  await sees(page, '请录入学生人脸');
  await agree(page);
  await press(page, '录入人脸');
  await upload(page);
  await expect(button(page, '修改人脸')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText('陈一鸣')).not.toBeInViewport(); // but under the other tab

  // Whose albums a link has opened is the class that the sheet shows as chosen.
  const albums = `ArchivesListScreen&schDeptId=${await world.id('小二班')}`;
  await host(page, 'open', `rn://GrowthArchivesStack?initialRoute=${albums}`);
  await press(page, '快速采集');
  await press(page, /小二班$/);
  await expect(page.getByRole('radio', { name: '小二班' })).toBeChecked();

  const link = `FaceStack?initialRoute=ParentFaceScreen&id=${await world.id('陈一鸣')}`;
  await world.open({ as: 'nurse', open: link }); // who may only look
  await expect(page.getByRole('button', { name: '查看人脸' })).toBeDisabled();
  await expect(page.getByText(/修改人脸|我已阅读并同意/)).toHaveCount(0);
});
