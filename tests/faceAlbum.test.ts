import type { Page } from '@playwright/test';
import { agree, upload } from './faces';
import { expect, test, type World } from './preview';
import { front, host, press, pressBackKey, sees } from './userActions';

const button = (page: Page, name: string) => front(page).getByRole('button', { name, exact: true });

/** Publishes a moment with four photos in a class. The first photo shows the child. */
async function publishMoment(world: World, className: string, child: string, title: string) {
  const ids = [[await world.id(child)], [], [], []];
  const media = ids.map((studentIds, place) => ({ type: 1, url: `/production/photos/${place}/kite.jpg`, studentIds }));
  const classId = await world.id(className);
  await world.as('principal').post('/v1/moments', { classId, title, content: '大家都很开心', media });
}

const facePhotoOf = (studentId: number) => ({
  ...{ studentId, relation: '学生本人', isStudentSelf: true },
  faceUrl: '/production/people/girl-3.png',
});

test("an empty album leads the parent to add the child's face photo, and then shows the child's moments", async ({
  page,
  world,
}) => {
  await publishMoment(world, '小一班', '李沐辰', '冬至包饺子');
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
  const incompleteMoment = (createTime: string) => ({ createTime, actionMedia: null, publisherAvatar: null }); // not even an id
  const actionsInfo = ['2026-11-30 08:00', '2026-11-29 08:00'].map(incompleteMoment);
  await world.faults({ path: '*student-garden-actions', body: { actionsInfo }, times: 1 });
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '2026-11-30 08:00');
  await sees(page, '2026-11-29 08:00');
  await host(page, 'emit', 'activity_on_resume');
  await button(page, '查看图片3').first().click();
  await sees(page, '3 / 4');
  await pressBackKey(page);

  // With ten newer moments, this one is on the next page of the list.
  for (let number = 1; number <= 10; number++) await publishMoment(world, '小一班', '李沐辰', `第${number}天`);
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '第10天');
  await page.getByText('第10天', { exact: true }).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(page.getByText('冬至包饺子', { exact: true })).toBeVisible({ timeout: 200 });
  }).toPass();
});

test('after a switch to the other child, no photo or face of the first one is shown or changed for it', async ({
  page,
  world,
}) => {
  const [sister, brother] = [await world.id('陈一诺'), await world.id('陈一鸣')];
  await world.as('siblings').post('/v1/contact/faces', facePhotoOf(sister));
  await publishMoment(world, '大一班', '陈一诺', '姐姐的合唱');
  await publishMoment(world, '小二班', '陈一鸣', '弟弟的积木');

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
  await world.as('siblings').post('/v1/contact/faces', facePhotoOf(brother));
  await host(page, 'emit', 'activity_on_resume');
  await sees(page, '弟弟的积木');

  // Back on the sister's page, which still shows her faces.
  await host(page, 'close');
  await host(page, 'close');
  await press(page, '上传学生本人的人脸');
  await upload(page);
  await press(page, '删除学生本人的人脸');
  await press(page, '确定');
  await expect(button(page, '添加学生本人的人脸')).toBeVisible();
  const loadFaces = async (id: number) =>
    (await world.as('principal').get<{ faceList: object[] }>(`/v1/contact/faces/info?studentId=${id}`)).faceList;
  expect(await loadFaces(sister)).toHaveLength(0);
  expect(await loadFaces(brother)).toMatchObject([{ faceUrl: facePhotoOf(brother).faceUrl }]);
});
