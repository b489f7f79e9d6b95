/*
 * Covers the way of a published moment into the albums: a teacher importing for a class, a mother
 * importing for her child, and the filters and labels used along the way. `publishMoment` creates
 * the moment by a direct request, then the test picks pictures on the page and compares the
 * recorded request with what was picked. Several tests change data or open another screen while a
 * form is in use, to show that the form keeps its choices and its album. The first three tests
 * publish their own moment, the last one works on themes and needs none.
 */
import type { Page } from '@playwright/test';
import type { RecordForm } from '#/screens/growthArchives/requests/records';
import type { ArchiveLabel } from '#/screens/growthArchives/requests/themes';
import { growthRecord, openAlbum, ownArchive, waitForAlbum } from './growthArchives';
import { expect, test, type World } from './preview';
import {
  button,
  front,
  holdRequests,
  host,
  press,
  pressBackKey,
  sees,
  tap,
  visitOtherPage,
  waitForNoToast,
  webPage,
} from './userActions';

/**
 * Takes the last match, because a screen underneath can still hold a checkbox of the same name.
 * The exact name keeps '选择图片1' from also matching '选择图片10'.
 */
const checkbox = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).last();

/** Publishes a moment with `count` pictures in 小一班. The child `on` can be seen on the first `shown` of them. */
async function publishMoment(world: World, { title = '秋游农场', count = 3, on = '李沐辰', shown = 1 } = {}) {
  const [classId, studentId] = await Promise.all([world.id('小一班'), world.id(on)]);
  // `place` counts from 0 and the addresses from 1. With the defaults, photos 1 to 3 are made and
  // only photo 1 lists the child; the others get an empty list.
  const media = Array.from({ length: count }, (_, place) => ({
    ...{ type: 1, url: `/production/photos/${place + 1}/carrot.jpg`, size: 1000 },
    studentIds: place < shown ? [studentId] : [],
  }));
  const moment = { classId, title, content: `${title}，大家都很开心。`, labelIds: [11], media };
  return (await world.as('teacher').post<typeof moment, { id: number }>('/v1/moments', moment)).id;
}

test.beforeEach(({ world }) => world.time('2026-12-21 10:00'));

test('a teacher adds pictures of a moment to the albums of a class, and sees which children have them', async ({
  page,
  world,
}) => {
  // Ten pictures are one more than the nine that can be imported, so ticking all of them is
  // refused.
  const momentId = await publishMoment(world, { count: 10 });
  const open = (screen: string) =>
    world.open({ as: 'teacher', open: `GrowthArchivesStack?initialRoute=${screen}&momentId=${momentId}` });
  await open('MomentImportScreen');
  await checkbox(page, '全选').click();
  await sees(page, '最多只能导入9张照片');
  await waitForNoToast(page);
  // Picture 4 is ticked before picture 2 on purpose: the request is expected to list them in the
  // order of the taps, not in that of the moment.
  await checkbox(page, '选择图片4').click();
  await checkbox(page, '选择图片2').click();
  await press(page, '确定');

  await press(page, '确定');
  await sees(page, '请至少选择一个孩子');
  // The empty list is served once, so only the first class opened looks as if it had no students.
  await world.faults({ path: '*/enrollment', status: 200, body: { list: [] }, times: 1 });
  await press(page, /^小二班/);
  await sees(page, '班级没有学生');
  await checkbox(page, '小一班').click(); // ticked without opening its list
  await expect(checkbox(page, '小一班')).toBeChecked();
  await press(page, /^小一班/);
  // Ticking the class has ticked its children. Without one of them the class is no longer
  // complete, and its own tick must go.
  await checkbox(page, '李沐辰').click();
  await expect(checkbox(page, '小一班')).not.toBeChecked();
  await pressBackKey(page); // doesn't go back to the pictures: the whole import would be lost
  await sees(page, '动态尚未导入，确定离开吗？');
  await press(page, '继续填写');
  await world.faults({ method: 'POST', path: '*/recordBatchAdd', status: 500, times: 1 });
  await press(page, '确定');
  await sees(page, '系统错误，请稍后再试');
  await press(page, '确定');
  await sees(page, '添加成功');
  // The first request was the one that failed, so the second is checked. It also shows that the
  // retry still had the pictures and children.
  const [, sent] = await world.requests('/recordBatchAdd');
  const archivesMedia = [4, 2].map((place) => ({
    ...{ resourceType: 1, url: `/production/photos/${place}/carrot.jpg`, fileSize: 0, cover: '' },
    sourceId: String(momentId),
  }));
  expect(sent?.body).toMatchObject({ actionId: String(momentId), archivesMedia });

  // When the moment is opened again, it shows which children have the pictures by now.
  await expect(front(page)).toHaveCount(0);
  await host(page, 'open', `rn://GrowthArchivesStack?initialRoute=MomentImportScreen&momentId=${momentId}`);
  // Picture 1 wasn't imported before, yet 董安然 is ticked on the next page: the ticks tell who has
  // something from this moment, not who has this picture.
  await checkbox(page, '选择图片1').click();
  await press(page, '确定');
  await press(page, /^小一班/);
  await expect(checkbox(page, '董安然')).toBeChecked();
  await expect(checkbox(page, '李沐辰')).not.toBeChecked();

  await open('MomentImportStatsScreen');
  // 李沐辰 was unticked before the import, and is the only child left without the pictures.
  await sees(page, '未放入名单(1)');
  await press(page, /^小一班/);
  await sees(page, '李沐辰');
  await page.getByRole('tab', { name: /^已放入名单/ }).click();
  await press(page, /^小一班/);
  await press(page, /^董安然/);
  await sees(page, '董安然照片放入详情');
  await expect(button(page, /^查看图片/)).toHaveCount(2);
});

test('a mother finds a moment of her child, and adds one of its pictures to the album', async ({ page, world }) => {
  // The child is on pictures 1 and 2 of 12, so these are the ones that should be ticked for the
  // mother.
  await publishMoment(world, { title: '包饺子', count: 12, shown: 2 });
  await openAlbum(world, 'parent');
  await tap(page, '添加记录');
  await tap(page, '从动态导入');
  await press(page, '筛选');
  await expect(page.getByText('动态标签')).toHaveCount(0);
  await page.getByPlaceholder('请输入关键词').fill('饺子');
  await press(page, '确定');
  await expect(button(page, '放入成长档案')).toHaveCount(1);
  // Twelve pictures with three hidden behind '+3' leave nine in the list.
  await sees(page, '+3');
  await press(page, '查看全部图片');
  await expect(page.getByText('展开更多动态图片')).toBeVisible();
  await press(page, '返回');

  await press(page, '放入成长档案');
  await expect(checkbox(page, '选择图片2')).toBeChecked(); // ticked, as her child is on it
  await checkbox(page, '选择图片2').click();
  // Meanwhile the father adds the moment, too. Her own choice is kept when the moment is loaded again.
  const sourceId = String((await world.requests('/actionsInfo')).at(-1)?.query.actionId);
  const { id: archivesId } = await ownArchive(world, 'father');
  const record = {
    archivesId,
    source: 2,
    sourceId,
    sourceCreateTime: '2026-12-20 10:00:00',
    title: '饺子',
    content: '好吃',
  };
  await world.as('father').post(`${growthRecord}/recordAdd`, { ...record, archivesMedia: [] });
  // The wait starts before the visit that causes the reload; started afterwards, it could miss the
  // answer.
  const reloaded = page.waitForResponse('**/actionsInfo*');
  await visitOtherPage(page);
  await reloaded;
  // Loading again could bring back the suggested ticks. Picture 2 would then be ticked again,
  // although she had removed it.
  await expect(checkbox(page, '选择图片1')).toBeChecked();
  await expect(checkbox(page, '选择图片2')).not.toBeChecked();
  await press(page, '放入成长档案');
  await press(page, '完成');
  await sees(page, '添加完成');
  await sees(page, '已导入');
  // In `toMatchObject` an array must have the same length, while `{}` accepts any object: exactly
  // one picture was sent. The address checked below shows that it is picture 1.
  expect((await world.requests('/recordAdd')).at(-1)?.body).toMatchObject({ archivesMedia: [{}] });
  await press(page, '返回');
  const savedRecord = webPage(page).locator('[data-record]', { hasText: '包饺子' });
  await expect(savedRecord.locator('img').first()).toHaveAttribute('src', /photos\/1\/carrot/);
});

test('a teacher filters moments by publisher and label, even when the list of labels is very long', async ({
  page,
  world,
}) => {
  await publishMoment(world, { title: '挖土豆' });
  const { data: labels } = await world.as('teacher').get<{ data: ArchiveLabel[] }>('/v1/moment/labels');
  // The names run from 标签0 to 标签59, so seeing the last one means that the whole list was rendered.
  const more = Array.from({ length: 60 }, (_, number) => ({ labelId: 1000 + number, name: `标签${number}`, type: 2 }));
  await world.faults({ path: '*/moment/labels', body: { data: [...labels, ...more] } });
  await openAlbum(world, 'teacher');
  await tap(page, '添加记录');
  await tap(page, '从动态导入');
  await sees(page, '挖土豆，大家都很开心。');
  await press(page, '筛选');
  await sees(page, '标签59');
  // The long list must not push the button out of the window, so it has to be visible completely.
  await expect(button(page, '确定')).toBeInViewport({ ratio: 1 });
  await page.getByText('发布人').click();
  await press(page, '姚敏');
  await checkbox(page, '健康').click();
  await page.getByPlaceholder('请输入关键词').fill('挖土豆');
  await press(page, '确定');
  // The keyword alone would find the moment. The empty result shows that publisher and label
  // narrow the search too, and the reset below brings the moment back.
  await sees(page, '没有符合筛选条件的动态');
  await press(page, '筛选');
  await press(page, '重置');
  await sees(page, '挖土豆，大家都很开心。');

  // While the moment is loading, the host opens an album of another class on top: the record isn't added to that album.
  const [listRequest] = await world.requests('/actionsList');
  await world.faults({ path: '*/actionsInfo', delay: 3000 });
  await button(page, '放入成长档案').first().click();
  const others = `ArchivesListScreen&schDeptId=${await world.id('小二班')}`;
  await host(page, 'open', `rn://GrowthArchivesStack?initialRoute=${others}`);
  await front(page)
    .getByRole('button', { name: /条内容/ })
    .first()
    .click();
  await waitForAlbum(page);
  // Only asks whether the form exists, since it has loaded beneath the other album and can't be
  // used until the host closes that one.
  await expect(checkbox(page, '选择图片1')).toHaveCount(1);
  await host(page, 'close');
  await press(page, '放入成长档案');
  await press(page, '完成');
  await sees(page, '添加完成');
  const [record] = await world.requests('/recordAdd');
  const sent = record?.body as RecordForm | undefined;
  // Query values are strings, so the id in the body is converted before comparing.
  expect(String(sent?.archivesId)).toBe(listRequest?.query.archivesId);
  const themes = await world.requests('/subjectList');
  // The set removes repeated requests. What remains must be the first class alone: a request for
  // themes of 小二班 would add a second entry.
  expect(new Set(themes.map(({ query }) => query.deptId))).toEqual(new Set([listRequest?.query.deptId]));
});

test('a teacher adds a theme with at most three labels, and finds them selected when she edits it', async ({
  page,
  world,
}) => {
  await openAlbum(world, 'teacher');
  await press(page, '返回');
  await press(page, '班级档案设置');
  await press(page, '添加主题');
  await page.getByLabel('标题', { exact: true }).fill('小小农夫');
  await press(page, '添加标签');
  // The fourth label is refused. With 艺术 unticked afterwards, 健康 and 户外活动 remain, which is what
  // the edit form has to show.
  for (const name of ['健康', '户外活动', '艺术', '科学']) await checkbox(page, name).click();
  await sees(page, '标签不能超过三个！');
  await checkbox(page, '艺术').click();
  await press(page, '确定');
  await press(page, '完成');
  await sees(page, '请输入主题介绍');
  await page.getByLabel('详情', { exact: true }).fill('种菜、浇水和收获。');
  await press(page, '完成');

  await press(page, '编辑小小农夫');
  await expect(page.getByLabel('详情', { exact: true }).last()).toHaveValue('种菜、浇水和收获。');
  await press(page, '添加标签');
  // Given an array, `toHaveText` compares number and order as well, so a third ticked label would
  // fail here.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['健康', '户外活动']);

  // A new title leaves the labels as they are. It can be typed, but not saved, before the theme has loaded.
  await press(page, '返回');
  await press(page, '返回');
  // Holds back the theme's answer until `answerQuestions` is called, so that the title is certain
  // to be typed before the labels are known.
  const answerQuestions = await holdRequests(page, '**/subjectList*');
  await press(page, '编辑小小农夫');
  await page.getByLabel('标题', { exact: true }).last().fill('小小园丁');
  await expect(button(page, '完成').last()).toHaveAttribute('aria-busy', 'true');
  answerQuestions();
  await press(page, '完成');
  await press(page, '编辑小小园丁');
  // Saved too early, or with only the new title, the theme would have lost this label.
  await sees(page, '户外活动');
});
