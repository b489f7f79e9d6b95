/*
 * Edits what albums share, for the whole school as principal and for one class as teacher, and
 * looks at the result as a parent. Most steps deal with timing: answers and uploads are delayed,
 * held or made to fail while the user goes on, and the page must neither fall back to older data
 * nor save to the wrong field or class. Waits for a response or request are set up before the
 * action that causes it, and awaited later. Held requests and uploads continue only when the
 * function returned by `holdRequests` or `holdUploads` is called, so the place of that call
 * decides what overlaps.
 */
import type { Response } from '@playwright/test';
import { crop, photo, pick } from './files';
import { changeText, currentClass, growthRecord, openAlbum, openClassSettings, turnTo } from './growthArchives';
import { expect, test } from './preview';
import {
  dragTo,
  front,
  holdRequests,
  holdUploads,
  host,
  press,
  pressBackKey,
  sees,
  tap,
  waitForNoToast,
  webPage,
} from './userActions';

const home = 'GrowthArchivesStack';

test('the principal edits the pages and the cover that all albums of the school share', async ({ page, world }) => {
  await world.open({ as: 'principal', open: home });
  await press(page, '学校档案设置');
  const family = page.getByRole('switch', { name: '显示家庭介绍' });
  const expectShown = (state: boolean) => expect(family).toHaveAttribute('aria-checked', String(state));
  // This refusal brings its own message, which must be shown as it is, and the switch has to
  // return to the state before the tap.
  await world.faults({ path: '*instPageEnable', status: 400, body: { message: '暂时不能修改' } });
  await family.click();
  await sees(page, '暂时不能修改');
  await expectShown(true);

  await press(page, '家长寄语');
  await press(page, '标题');
  await page.getByRole('textbox').fill('爸爸妈妈想对你说的话');
  await press(page, '确定');
  // Going back reloads the list. The answer may be older than a switch that is turned meanwhile.
  await world.faults({ path: '*instPageInfo', delay: 3000 }, { path: '*instPageEnable', delay: 1500 });
  await press(page, '完成');
  await sees(page, '保存成功');
  const turned = page.waitForResponse('**/instPageEnable');
  await family.click();
  await expectShown(false);
  await turned;
  await page.waitForTimeout(2500); // until the old list has arrived, and the switch is ready again
  // Read once, after the wait. An assertion that retries could hide a switch that is wrong for a
  // moment and then corrects itself.
  expect(await family.getAttribute('aria-checked')).toBe('false');
  // The new title shows that the delayed list really has arrived; otherwise the check above would
  // prove nothing.
  await expect(page.getByRole('button', { name: '爸爸妈妈想对你说的话' })).toBeVisible();

  await press(page, '我的学校');
  const picture = webPage(page).getByRole('button', { name: '学校照片' });
  const finishUpload = await holdUploads(page);
  await pick(page, () => picture.click(), photo(900, 600));
  await crop(page);
  await press(page, '返回');
  // Leaving now would lose the picture, so the page has to ask. After staying, the upload must
  // still end up in the form.
  await sees(page, '文件正在上传，确定离开吗？');
  await press(page, '继续填写');
  finishUpload();
  await expect(picture).toHaveAttribute('src', /growthArchives/);
  await changeText(page, '阳光幼儿园', '榕树下幼儿园');
  await press(page, '确定');
  await sees(page, '修改成功');
  // The slow list allows the school's page to be opened again before the new answer is there, and
  // it must still come to show the new name.
  await world.faults({ path: '*instPageInfo', delay: 500 });
  await press(page, '返回');
  await press(page, '我的学校');
  await expect(webPage(page).getByText('榕树下幼儿园')).toBeVisible();
  await press(page, '返回');

  await page.getByRole('tab', { name: '封面模板' }).click();
  const cover = page.getByRole('radio', { name: '小班封面3' });
  await cover.click();
  await sees(page, '设置成功');
  await expect(cover).toBeChecked();

  const album = await openAlbum(world, 'parent');
  // The cover is recognized by its address in the style, since the picture has no text to look
  // for.
  await expect(webPage(album).getByRole('article').first()).toHaveAttribute('style', /cover3/);
  await turnTo(album, '我的学校');
  await expect(webPage(album).getByRole('heading', { name: '榕树下幼儿园' })).toBeInViewport();
  await turnTo(album, '爸爸妈妈想对你说的话');
  // The family's page was switched off above, so the album has to leave it out altogether.
  await expect(webPage(album).getByRole('region', { name: '家庭介绍' })).toHaveCount(0);
});

test("a cover that was saved stays chosen, even if the page can't reload, and the next one can't be saved", async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: home });
  await press(page, '学校档案设置');
  await page.getByRole('tab', { name: '封面模板' }).click();
  const cover = page.getByRole('radio', { name: '小班封面3' });
  await expect(cover).not.toBeChecked();
  // Accepts only a failed answer, so that a successful one still on its way isn't mistaken for the
  // reload.
  const isFailing = (answer: Response) => answer.url().includes('instCoverInfo') && answer.status() === 500;
  await world.faults({ path: '*/instCoverInfo', status: 500 });
  const reload = page.waitForResponse(isFailing);
  await cover.click();
  await sees(page, '设置成功');
  await reload;
  await page.waitForTimeout(3000); // until the page has given up
  await expect(cover).toBeChecked();
  // The pattern is wider than the one above: it covers saving a cover as well as loading them.
  await world.faults({ path: '*/instCover*', status: 500 });
  await page.getByRole('radio', { name: '小班封面2' }).click();
  await sees(page, '系统错误，请稍后再试');
  // The page never managed to load cover 3 as the saved one. Returning to the last loaded state
  // would tick an older cover, so it must remember what was saved.
  await expect(cover).toBeChecked();
});

test('the principal and a teacher introduce themselves in the albums', async ({ page, world }) => {
  await world.open({ as: 'principal', open: home });
  await press(page, '学校档案设置');
  await page.getByRole('switch', { name: '显示我的园长' }).click();
  await press(page, '我的园长');
  await changeText(page, '园长名字', '林园长');
  await webPage(page).getByText('园长寄语').click();
  await tap(page, '从评语库选择');
  await press(page, '选用');
  // The placeholder disappears only when the chosen comment has taken its place.
  await expect(webPage(page).getByText('园长寄语')).toHaveCount(0);
  await press(page, '确定');
  await sees(page, '修改成功');
  const [saved] = await world.requests('instPageUpdate');
  expect(saved?.body).toMatchObject({ type: 8, title: '我的园长', profile: { name: '林园长' } });

  await world.faults({ path: '*/myTeacherInfo', status: 200, body: { data: null }, times: 1 }); // nothing has been written yet
  await openClassSettings(page, world, '我的老师');
  await webPage(page).getByRole('button', { name: '我的老师' }).click();
  // Teachers can't change this title, so a tap on it explains who can.
  await sees(page, '标题需要园长在学校档案设置中修改');
  await press(page, '更换模板');
  await press(page, '两位老师');
  await expect(page.getByText('请选择模板')).toBeHidden(); // a closing sheet still catches taps

  // While the picture is uploading, the web page opens another field.
  const finishUpload = await holdUploads(page);
  const second = webPage(page).getByRole('button', { name: '老师照片2' });
  await pick(page, () => second.click(), photo(600, 600));
  await crop(page);
  // Opens the first teacher's name while the second teacher's picture is still uploading. The
  // picture must go to the field it was chosen for, not to the one opened last.
  await webPage(page).getByText('老师名字').first().click();
  await page.getByRole('textbox').fill('小鹿老师');
  await pressBackKey(page); // what is typed stays
  await press(page, '确定');
  // Saving must wait for the picture: the button stays busy until the upload is released, and is
  // pressed again after that.
  await expect(page.getByRole('button', { name: '确定' }).last()).toHaveAttribute('aria-busy', 'true');
  finishUpload();
  await expect(second).toHaveAttribute('src', /growthArchives/);
  await press(page, '确定');
  await sees(page, '修改成功');
  const [teachers] = await world.requests('myTeacherInfoUpdate');
  // Only the second picture has an uploaded address, and only the first name was changed. The
  // second name still has its initial text, so neither input has slipped into the other teacher's
  // fields.
  expect(teachers?.body).toMatchObject({
    tmpType: 2,
    staffName: '小鹿老师',
    staffAvatar: expect.not.stringContaining('/growthArchives/'),
    staffName2: '老师名字',
    staffAvatar2: expect.stringContaining('/growthArchives/'),
  });

  const album = await openAlbum(world, 'parent');
  for (const [chapter, name] of [
    ['我的园长', '林园长'],
    ['我的老师', '小鹿老师'],
  ] as const) {
    await turnTo(album, chapter);
    await expect(webPage(album).getByRole('heading', { name })).toBeInViewport();
  }
});

test('a teacher edits the graduation pages, and they are saved for the class that they were opened for', async ({
  page,
  world,
}) => {
  // Fails once, so that the retry succeeds. Until then there must be no button to save, as the
  // form would have nothing loaded in it.
  await world.faults({ path: '*mySchDeptPageInfo', status: 403, body: { message: '暂时无法使用' }, times: 1 });
  await openClassSettings(page, world, '毕业季');
  // The page can't be saved before it is loaded.
  await expect(page.getByRole('button', { name: '确定' })).toHaveCount(0);
  await press(page, '点击重试');
  await expect(webPage(page).getByRole('listitem').first()).toBeVisible();

  await waitForNoToast(page);
  await page.getByRole('radio', { name: '班级集体照' }).click();
  const groupPhoto = webPage(page).getByRole('button', { name: '集体照' });
  await groupPhoto.click();
  // While the page is switched off, a tap on the picture only explains what to do; editing starts
  // after the switch.
  await sees(page, '开启开关才可以修改数据');
  await page.getByRole('switch', { name: '是否开启' }).click();
  await changeText(page, '写一句话，留住这一刻', '我们毕业啦');

  // While a picture is uploading, the user looks at another page.
  const finishUpload = await holdUploads(page);
  await pick(page, () => groupPhoto.click(), photo(900, 600));
  await crop(page);
  // Remembers the position of the newest frame: with three frames it is 2. Looking at the other
  // page may change which frame `webPage` finds, so the group photo's frame is addressed by this
  // number later.
  const place = (await page.locator('iframe').count()) - 1;
  await page.getByRole('radio', { name: '老师视频祝福' }).click();
  await expect(webPage(page).getByText('写下老师的祝福')).toBeVisible();
  finishUpload();
  await page.getByRole('radio', { name: '班级集体照' }).click();
  const groupPhotoPage = page.locator('iframe').nth(place).contentFrame();
  // The upload finished while another page was shown, and must still have reached the page that
  // started it, next to the words typed before.
  await expect(groupPhotoPage.getByRole('button', { name: '集体照' })).toHaveAttribute('src', /growthArchives/);
  await expect(groupPhotoPage.getByText('我们毕业啦')).toBeVisible();

  // Two forms with unsaved changes on one screen ask only one question.
  await page.getByRole('tab', { name: '我的老师' }).click();
  // Changes a second form, while the graduation page is unsaved too.
  await changeText(page, '老师名字', '小鹿老师');
  await press(page, '返回');
  // The end of the pattern ties it to the question itself, and the count fails if each form asks
  // on its own.
  await expect(page.getByText(/尚未保存，确定离开吗？$/)).toHaveCount(1);
  await press(page, '继续填写');
  await page.getByRole('tab', { name: '毕业季' }).click();

  // The host opens another class on top: the page must not be saved for that class.
  const other = await world.id('小二班');
  await host(page, 'open', `rn://GrowthArchivesStack?initialRoute=ArchivesListScreen&schDeptId=${other}`);
  await expect(front(page).getByText('班级档案设置')).toBeVisible();
  await host(page, 'close');
  await press(page, '确定');
  await sees(page, '更新成功');
  const [saved] = await world.requests('mySchDeptPageInfoSet');
  // The id must be that of 小一班, although 小二班 was the class opened last. The picture and the words
  // from before are sent along with it.
  expect(saved?.body).toMatchObject({
    deptId: await world.id('小一班'),
    setStatus: 1,
    setType: 2,
    title: '班级集体照',
    profile: { photo: { source: expect.stringContaining('/growthArchives/') }, words: { text: '我们毕业啦' } },
  });
});

test("a teacher reorders themes by dragging, and can't add more of them than allowed", async ({ page, world }) => {
  const teacher = world.as('teacher');
  const theme = { ...(await currentClass(world)), name: '我爱春天', intro: '去找春天', label: [] };
  await openClassSettings(page, world);
  const rows = page.getByRole('button', { name: /^编辑/ });
  // Cuts off the two characters of 编辑 from the button's name: '编辑我爱春天' gives '我爱春天'.
  const order = () => rows.evaluateAll((all) => all.map((each) => each.ariaLabel?.slice(2)));
  // `order` reads the page once without waiting, so the six rows must be there before it is
  // called.
  await expect(rows).toHaveCount(6);
  const [first = '', second = '', third = '', ...others] = await order();
  // Goes by names, not positions, so the result depends on the current order. From [first, second,
  // third] it gives [second, third, first]. From there, dragging again moves the theme up, to
  // [second, first, third], and a further drag gives [second, third, first] again.
  const dragFirstDown = () => dragTo(page, page.getByText(first).last(), page.getByText(third).last());
  await world.faults({ path: '*subjectSort', status: 400, delay: 3000, body: { message: '暂时不能排序' } });
  const reloadAfterRefusal = page.waitForResponse('**/subjectList*');
  await dragFirstDown();
  await dragFirstDown(); // while the first order is still being saved
  await sees(page, '暂时不能排序');
  // After the refusal both moves are undone, not just the later one.
  await expect.poll(order).toEqual([first, second, third, ...others]);
  await reloadAfterRefusal; // or it would already contain the new theme
  await world.faults();
  await teacher.post(`${growthRecord}/subjectAdd`, theme); // on another phone
  // The page still knows six themes while there are seven by now. Its order would leave one out,
  // so it is refused, and the page then shows the new theme at the end.
  await dragFirstDown();
  await sees(page, '主题已有变化，请刷新后重试');
  await expect.poll(order).toEqual([first, second, third, ...others, '我爱春天']);
  // Keeps the reload after the next save waiting, so that another drag can happen in between.
  const answerReload = await holdRequests(page, '**/subjectList*');
  await dragFirstDown();
  await sees(page, '重新排序成功');
  expect(await order()).toEqual([second, third, first, ...others, '我爱春天']);
  // This order is held as well: when the old answer arrives, the page has neither a newer list nor
  // a confirmation to rely on.
  const saveOrder = await holdRequests(page, '**/subjectSort');
  const nextOrder = page.waitForRequest('**/subjectSort');
  await dragFirstDown(); // while the page is still reloading: its answer doesn't have this order yet
  answerReload();
  await nextOrder;
  await page.waitForTimeout(1000); // until the page would show the answer
  // The released answer has [second, third, first], so the page must prefer the order that is
  // still being saved.
  expect(await order()).toEqual([second, first, third, ...others, '我爱春天']);
  await waitForNoToast(page);
  // Only now can the second order be confirmed. The earlier message had to be gone before, or it
  // would be taken for this one.
  saveOrder();
  await sees(page, '重新排序成功');

  await waitForNoToast(page);
  await world.faults({ path: '*subjectList', status: 500 }); // the new order is saved, but the page can't reload
  const reload = page.waitForResponse((answer) => answer.url().includes('subjectList') && answer.status() === 500);
  await dragFirstDown();
  await sees(page, '重新排序成功');
  await reload;
  await page.waitForTimeout(3000); // until the page has given up
  expect(await order()).toEqual([second, third, first, ...others, '我爱春天']);
  // The wider pattern covers sorting and loading, so the page can't get the right order from the
  // server after the failure.
  await world.faults({ path: '*/subject*', status: 500 }); // the next order can't be saved either
  await dragFirstDown();
  await sees(page, '系统错误，请稍后再试');
  // Must return to the order saved last. The one loaded last is older, because the reload after
  // that save failed.
  await expect.poll(order).toEqual([second, third, first, ...others, '我爱春天']);
  await world.faults();

  await waitForNoToast(page);
  await press(page, '添加主题');
  // Six themes and the one added from the other phone make seven, so another can't be added.
  await sees(page, '主题不能超过7个');
  const saveLastOrder = await holdRequests(page, '**/subjectSort');
  await dragFirstDown();
  await press(page, '删除我爱春天'); // while the order is still being saved
  await press(page, '确定');
  await sees(page, '删除成功');
  // The deletion succeeds while the order is still held. The theme must disappear without undoing
  // the drag, which turned [second, third, first] into [second, first, third].
  await expect.poll(order).toEqual([second, first, third, ...others]);
  saveLastOrder();
});
