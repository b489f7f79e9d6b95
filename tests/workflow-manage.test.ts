import { expect, test, type World } from './preview';
import { holdRequests, press, pressBackKey, sees, tap, visitOtherPage, webPage } from './userActions';

/** Creates two models, and an application to the principal for each, by two teachers. Returns the models' ids. */
async function applyTwice(world: World) {
  const steps = [{ staffId: await world.id('林慧敏') }];
  const questions = [{ title: '地点', widget: 'input' }];
  const modelIds: number[] = [];
  for (const modelName of ['借用教室', '借用操场']) {
    const model = { modelName, questions, steps };
    const { modelId } = await world
      .as('principal')
      .post<object, { modelId: number }>('/v1/affairs/approval/models', model);
    modelIds.push(modelId);
    const account = modelName === '借用教室' ? 'teacher' : 'otherTeacher';
    await world.as(account).post('/v1/affairs/approval/instances', { modelId, answers: {} });
  }
  return modelIds;
}

test('applications are filtered by name, date and type together, until a reset', async ({ page, world }) => {
  await world.time('2026-11-30 18:00');
  await world.open({ as: 'principal', open: 'WorkflowStack?initialRoute=ApprovalCenterScreen', scene: 'empty' });
  await applyTwice(world);
  await world.open({ as: 'principal', open: 'WorkflowStack?initialRoute=ApprovalCenterScreen' });
  const [first, second] = [page.getByText('张雨婷的借用教室'), page.getByText('刘佳怡的借用操场')];
  await sees(page, '待办(2)');

  await page.getByPlaceholder('按发起人搜索').fill('张雨婷');
  await page.keyboard.press('Enter');
  await expect(second).toHaveCount(0);
  // From today to today: this evening's application is included, and the name still counts.
  await press(page, '筛选');
  await tap(page, '选择开始时间');
  await tap(page, '确定');
  await tap(page, '选择结束时间');
  await tap(page, '确定');
  await tap(page, '确定');
  await expect(first).toBeVisible();
  await expect(second).toHaveCount(0);

  await press(page, '筛选');
  await page.getByRole('checkbox', { name: '借用操场' }).click();
  await tap(page, '确定');
  await sees(page, '暂无数据');
  await press(page, '筛选');
  await tap(page, '重置');
  await expect(page.getByPlaceholder('按发起人搜索')).toHaveValue('');
  await expect(first).toBeVisible();
  await expect(second).toBeVisible();
});

test('the principal disables and deletes an approval, edits another one, and is asked before leaving an unsaved process', async ({
  page,
  world,
}) => {
  await world.open({ as: 'principal', open: 'WorkflowStack?initialRoute=ApprovalManageScreen', scene: 'empty' });
  const [modelId, otherId] = await applyTwice(world);
  await world.open({ as: 'principal', open: 'WorkflowStack?initialRoute=ApprovalManageScreen' });
  await press(page, '借用教室');
  await press(page, '停用');
  await sees(page, '禁用成功');
  // A colleague turns it on again, which shows after a visit to another page.
  await world.as('principal').put(`/v1/affairs/approval/models/${modelId}/enable`);
  await visitOtherPage(page);
  await press(page, '停用');
  await press(page, '返回');
  await press(page, '借用教室 已停用');
  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(page.getByText('借用教室')).toHaveCount(0);

  await press(page, '借用操场');
  await press(page, '编辑');
  await expect(webPage(page).getByLabel('名称', { exact: true })).toHaveValue('地点');
  await webPage(page).getByLabel('审批名称').fill('借用多功能厅');
  await webPage(page).getByRole('button', { name: '发布' }).click();
  await sees(page, '借用多功能厅');
  await expect(page.getByText('借用操场')).toHaveCount(0);
  await press(page, '借用多功能厅');
  await world.as('principal').delete(`/v1/affairs/approval/models/${otherId}`);
  await press(page, '停用');
  await sees(page, '该审批不存在或已删除');
  await sees(page, '当前表单已删除');
  await press(page, '返回');

  await page.getByRole('tab', { name: '管理' }).click();
  await tap(page, '业务流程');
  await press(page, /^补卡申请/);
  await webPage(page).getByRole('button', { name: '添加审批人' }).click();
  await webPage(page).getByLabel('教职工').selectOption('陈思远');
  await pressBackKey(page);
  await sees(page, '当前修改尚未保存，离开后将丢失。');
  await press(page, '取消');
  await expect(page.getByText('当前修改尚未保存')).toHaveCount(0); // or the dialog would catch the next tap
  const save = await holdRequests(page, '**/business-models/*');
  await webPage(page).getByRole('button', { name: '保存' }).click();
  await pressBackKey(page);
  await sees(page, '当前修改尚未保存，离开后将丢失。');
  save();
  await expect(page.getByText('当前修改尚未保存')).toHaveCount(0); // it has been saved meanwhile
  await pressBackKey(page);
  await press(page, /^补卡申请.*已配置/);
});
