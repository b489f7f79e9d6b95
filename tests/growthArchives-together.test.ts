import type { EvaluationTopic } from '#/screens/growthArchives/requests/evaluation';
import type { ArchiveTheme } from '#/screens/growthArchives/requests/themes';
import { changeText, currentClass, growthRecord, openAlbum, openClassSettings, ownArchive } from './growthArchives';
import { expect, test } from './preview';
import { press, sees, webPage } from './userActions';

// Several people edit one album: nobody overwrites what another has written meanwhile, unless they confirm it.

test.beforeEach(({ world }) => world.time('2026-12-21 10:00'));

test('when two people edit the same page at once, the changes of both are kept', async ({ page, world }) => {
  const principal = world.as('principal');
  const ofClass = await currentClass(world);
  const saveIntroductions = (intro2: string) =>
    principal.patch(`${growthRecord}/myTeacherInfoUpdate`, {
      ...{ ...ofClass, tmpType: 2, staffName: '小鹿老师', staffAvatar: '/deer.png', intro: '爱唱歌' },
      ...{ staffName2: '小熊老师', staffAvatar2: '/bear.png', intro2 },
    });
  await saveIntroductions('爱画画');
  await openClassSettings(page, world, '我的老师');
  await changeText(page, '爱唱歌', '爱跳舞');
  await saveIntroductions('爱种花');
  await press(page, '确定');
  await sees(page, '修改成功');
  await expect(webPage(page).getByText('爱种花')).toBeVisible();
  await expect(webPage(page).getByText('爱跳舞')).toBeVisible();

  const saveGraduationText = (text: string) =>
    principal.patch(`${growthRecord}/mySchDeptPageInfoSet`, {
      ...{ ...ofClass, setType: 2, setStatus: 1, title: '班级集体照', profile: { words: { text } } },
    });
  await saveGraduationText('毕业啦');
  await openClassSettings(page, world, '毕业季');
  await page.getByRole('radio', { name: '班级集体照' }).click();
  await expect(webPage(page).getByText('毕业啦', { exact: true })).toBeVisible();
  await saveGraduationText('我们毕业啦');
  await page.getByRole('switch', { name: '是否开启' }).click();
  await press(page, '确定');
  await sees(page, '更新成功');
  await expect(webPage(page).getByText('我们毕业啦')).toBeVisible();
  await press(page, '返回'); // nothing is unsaved
  await expect(page.getByText('班级档案设置')).toBeInViewport();
});

test("a teacher is asked before her comment on a child replaces a colleague's newer one", async ({ page, world }) => {
  const { id: archivesId } = await ownArchive(world);
  const { deptId } = await currentClass(world);
  type Topics = { evaluationTopic: EvaluationTopic[] };
  const { evaluationTopic } = await world.as('teacher').get<Topics>(`${growthRecord}/evaluationTopic?deptId=${deptId}`);
  const topicId = evaluationTopic.find(({ type }) => type === 2)?.topicId;

  await openAlbum(world, 'teacher');
  await press(page, '评价报告');
  const comment = page.getByRole('textbox', { name: '老师评价' });
  await comment.fill('爱帮助人');
  const answer = { archivesId, topicId, optionId: '', content: '爱动脑筋' };
  await world.as('principal').patch(`${growthRecord}/studentEvaluationUpdate`, answer);
  await press(page, '生成报告');
  await sees(page, '内容已被他人修改，仍要保存您填写的内容吗？');
  await press(page, '取消');
  await expect(comment).toHaveValue('爱帮助人');
  expect(await world.requests('/createEvaluationReport')).toEqual([]);
  await press(page, '生成报告');
  await press(page, '确定');
  await expect.poll(async () => (await world.requests('/createEvaluationReport')).length).toBe(1);
  expect((await world.requests('/studentEvaluationUpdate')).map(({ body }) => body)).toMatchObject([
    { content: '爱帮助人' },
  ]);
});

test('a template for evaluations that a colleague has just chosen is never replaced without a question', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'GrowthArchivesStack' });
  await press(page, /^小二班/);
  await press(page, '班级档案设置');
  await page.getByRole('tab', { name: '评价模板' }).click();
  const template = page.getByRole('radio', { name: '中班模板' });
  await expect(template).toBeVisible();
  const ofClass = { ...(await currentClass(world)), deptId: await world.id('小二班') };
  await world.as('director').patch(`${growthRecord}/evalTplUpdate`, { ...ofClass, evalGrade: 3 });
  await template.click();
  await sees(page, '内容已被修改，请核对后再操作');
  await expect(page.getByRole('radio', { name: '大班模板' })).toBeChecked();
  await template.click();
  await sees(page, '若存在评价内容后修改模板会清空本学期所有评价内容哦，确定修改吗？');
  expect(await world.requests('/evalTplUpdate')).toEqual([]);
  await world.faults({ path: '*/evalTplUpdate', lose: true, times: 1 });
  await press(page, '确定');
  await sees(page, '网络中断，可能已提交成功');
  await press(page, '确定'); // the change that may have been saved is her own
  await sees(page, '修改成功');
});

test("a record or theme that someone else has deleted can't be saved any more, and disappears from the album or list", async ({
  page,
  world,
}) => {
  const { id: archivesId } = await ownArchive(world);
  const record = {
    archivesId,
    source: 1,
    sourceCreateTime: '2026-12-20 10:00:00',
    title: '堆雪人',
    content: '好大的雪',
  };
  const { recordId } = await world
    .as('parent')
    .post<object, { recordId: number }>(`${growthRecord}/recordAdd`, { ...record, archivesMedia: [] });
  await openAlbum(world, 'parent');
  const shownRecord = webPage(page).locator('[data-record]', { hasText: '堆雪人' });
  await shownRecord.scrollIntoViewIfNeeded();
  await press(page, '修改');
  await page.getByLabel('标题', { exact: true }).fill('堆两个雪人');
  await world.as('father').delete(`${growthRecord}/recordDel?archivesId=${archivesId}&recordId=${recordId}`);
  await press(page, '完成');
  await sees(page, '该记录不存在或已删除');
  await press(page, '返回');
  await expect(shownRecord).toHaveCount(0);

  const ofClass = await currentClass(world);
  const theme = { ...ofClass, name: '我爱春天', intro: '去找春天', label: [] };
  await world.as('principal').post(`${growthRecord}/subjectAdd`, theme);
  await openClassSettings(page, world, '主题设置');
  await press(page, '编辑我爱春天');
  await page.getByPlaceholder('请输入标题').fill('我爱夏天');
  const path = `${growthRecord}/subjectList?semesterId=${ofClass.semesterId}&deptId=${ofClass.deptId}`;
  const { list } = await world.as('teacher').get<{ list: ArchiveTheme[] }>(path);
  const id = list.find(({ name }) => name === '我爱春天')?.id;
  await world.as('principal').delete(`${growthRecord}/subjectDel?id=${id}`);
  await press(page, '完成');
  await sees(page, '内容不存在或已删除');
  await press(page, '返回');
  await expect(page.getByRole('button', { name: '编辑我爱春天' })).toHaveCount(0);
});
