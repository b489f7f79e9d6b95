/*
 * Follows a rating from the teacher's tap to the finished report in the album, including lost,
 * failed and slow saves and a change of template. Ratings are saved by PATCH requests, which the
 * tests disturb through `world.faults`, while the comment stays in its field until the report is
 * created. The steps of the first test share the album, the chosen comment and the ratings, so
 * they can't be reordered or run alone.
 */
import { currentClass, growthRecord, openAlbum, turnTo, turnToNextPage } from './growthArchives';
import { expect, test } from './preview';
import { press, sees, tap, waitForNoToast, webPage } from './userActions';

test('a teacher rates a child, and the report contains the latest ratings and the latest comment', async ({
  page,
  world,
}) => {
  await openAlbum(world, 'teacher');
  const pageNumber = webPage(page).locator('output');
  // The text has the form '1 / 30'; the part after the slash is ' 30', and `Number` ignores the
  // space. The total is kept to show later that the report has added two pages.
  const pages = Number((await pageNumber.textContent())?.split('/')[1]); // differs from semester to semester
  await press(page, '评价报告');
  await sees(page, '请根据李沐辰的情况进行评价，评价完成请点击【生成报告】');
  const washing = page.getByRole('radiogroup', { name: '饭前便后主动洗手' });
  const talking = page.getByRole('radiogroup', { name: '能听懂日常会话' });
  await washing.getByText('非常棒').click();
  await talking.getByText('做得不错').click();
  // A tab counts the rated topics of its area, so one rating each gives 1 of 5 and 1 of 3.
  await expect(page.getByRole('tab', { name: '健康(1/5)' })).toBeVisible();
  await expect(page.getByRole('tab', { name: '语言(1/3)' })).toBeVisible();
  const last = page.getByRole('tab', { name: /^艺术/ });
  await last.click();
  await expect(page.getByRole('textbox', { name: '老师评价' })).toBeInViewport({ ratio: 1 });
  await expect(last).toHaveAttribute('aria-selected', 'true'); // although its topics are too short to reach the top

  await tap(page, '从评语库选择');
  // The field is still empty, so the first comment is taken over without a question. The second
  // choice would replace text, and has to ask.
  await press(page, '选用');
  const comment = page.getByRole('textbox', { name: '老师评价' });
  await expect(comment).not.toHaveValue('');
  const chosen = await comment.inputValue();
  await tap(page, '从评语库选择');
  await page.getByRole('button', { name: '选用' }).nth(1).click();
  await sees(page, '评语会替换已填写的内容，确定选用吗？');
  await press(page, '取消');
  await press(page, '返回');
  await expect(comment).toHaveValue(chosen);

  await test.step('a rating that was saved is shown as chosen, even if the response was lost', async () => {
    await world.faults({ method: 'PATCH', lose: true, times: 1 });
    await washing.getByText('继续加油').click();
    await sees(page, '网络中断，可能已提交成功');
    await expect(washing.getByRole('radio', { name: '继续加油' })).toBeChecked();
    await washing.getByText('非常棒').click();
    await expect(washing.getByRole('radio', { name: '非常棒' })).toBeChecked();
    await waitForNoToast(page);
  });

  await test.step('when saving fails, the rating returns to the saved one and the comment stays in its field', async () => {
    // Without `times`, the fault lasts until `world.faults()` below, so it hits both the rating
    // and the report. The empty body has no message to show, which leaves the general text.
    await world.faults({ method: 'PATCH', status: 500, body: {} });
    await washing.getByText('做得不错').click();
    await sees(page, '系统错误，请稍后再试');
    await expect(washing.getByRole('radio', { name: '非常棒' })).toBeChecked();
    await comment.fill(`${chosen}新年快乐！`);
    await press(page, '生成报告');
    await sees(page, '系统错误，请稍后再试');
    await world.faults();
  });

  await test.step('the report is created only after the latest rating has been saved', async () => {
    // Only the first save is slow. If the second rating or the report didn't wait for it, the
    // older rating could arrive last, or the report could be made without the three stars expected
    // below.
    await world.faults({ method: 'PATCH', delay: 1500, times: 1 });
    await talking.getByText('继续加油').click();
    await talking.getByText('非常棒').click();
    await press(page, '生成报告');
  });
  const album = webPage(page);
  await expect(pageNumber).toHaveText(`1 / ${pages + 2}`);
  await turnTo(page, '综合素质评价报告');
  await expect(album.getByRole('row', { name: '饭前便后主动洗手' })).toContainText('★★★');
  await expect(album.getByRole('row', { name: '能听懂日常会话' })).toContainText('★★★');
  await turnToNextPage(page);
  // These words were typed while saving failed, so they reach the report only if the field kept
  // them.
  await expect(album.getByText(`${chosen}新年快乐！`)).toBeVisible();
});

test('a teacher who rates a class without a template is led to the settings, and rates by the template chosen there', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'GrowthArchivesStack' });
  await press(page, /^小二班/);
  await page
    .getByRole('button', { name: /条内容/ })
    .first()
    .click();
  await press(page, '评价报告');
  // Declining must lead back to the album and not to an empty report, as the same button is
  // pressed again from there.
  await press(page, '稍后再说');
  await expect(webPage(page).locator('output')).toBeVisible();
  await press(page, '评价报告');
  await press(page, '去设置');
  await expect(page.getByRole('tab', { name: /评价/, selected: true })).toBeVisible();

  const template = page.getByRole('radio', { name: '中班模板' });
  await world.faults({ method: 'PATCH', status: 500, times: 1 });
  await template.click();
  await sees(page, '系统错误，请稍后再试');
  await expect(template).not.toBeChecked();
  await waitForNoToast(page);
  await world.faults({ path: '*/evalTplInfo', delay: 5000 }); // the next choice doesn't wait until the page has reloaded
  await template.click();
  await sees(page, '修改成功');
  await sees(page, '1. 能快跑二十米左右');
  await page.getByRole('radio', { name: '大班模板' }).click(); // to look at it
  await sees(page, '若存在评价内容后修改模板会清空本学期所有评价内容哦，确定修改吗？');
  await press(page, '取消');
  // Looking at another template and cancelling must leave the saved choice ticked.
  await expect(template).toBeChecked();
  await press(page, '返回');
  const running = page.getByRole('radiogroup', { name: '能快跑二十米左右' });
  await expect(running).toBeVisible();

  // A colleague chooses another template: the comment that has been written by then is kept.
  const comment = page.getByRole('textbox', { name: '老师评价' });
  await comment.fill('跑得真快！');
  // `deptId` comes after the spread, so it replaces the class that `currentClass` returned.
  const ofClass = { ...(await currentClass(world)), deptId: await world.id('小二班') };
  await world.as('director').patch(`${growthRecord}/evalTplUpdate`, { ...ofClass, evalGrade: 3 });
  // The rated topic no longer belongs to the class's template. The page has to replace the
  // outdated topics, but not the comment, which hasn't been saved yet.
  await running.getByText('非常棒').click();
  await expect(running).toHaveCount(0);
  await press(page, '生成报告');
  await turnTo(page, '综合素质评价报告');
  await turnToNextPage(page);
  await expect(webPage(page).getByText('跑得真快！')).toBeVisible();
});
