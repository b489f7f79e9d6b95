import type { Page } from '@playwright/test';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { button, chooseOption, press, sees, signAndSave, tap, waitForNoToast } from './userActions';

const home = 'MedicineStack?initialRoute=ParentIndexScreen';
const PATH = '/v1/affairs/dose';

/** For 李沐辰, on the morning of 2026-12-01. */
const medicine = {
  studentId: 511,
  doseTime: 1_796_086_800,
  describe: '止咳糖浆',
  imageList: ['a.png'],
  signUrl: 's.png',
};

type Row = { id: string; userRole: number; name: string };

const rows = async (world: World, status: number) => {
  const path = `${PATH}/list/teacher?page=1&perPage=100&status=${status}`;
  return (await world.as('teacher').get<{ data: Row[] }>(path)).data;
};
const idOf = async (world: World, status: number, name: string) =>
  (await rows(world, status)).find((row) => row.name === name)?.id ?? '';
const detail = (id: string) => `MedicineStack?initialRoute=DetailScreen&registrationId=${id}`;

async function chooseTime(page: Page, ...rows: string[]) {
  await press(page, /^服药时间/);
  await chooseOption(page, ...rows);
}

test('a mother registers a medicine and corrects it, the teacher accepts it, and the nurse gives it', async ({
  page: mother,
  world,
  context,
}) => {
  await world.time('2026-11-30 20:00');
  const earlierMedicine = { ...medicine, doseTime: 1_796_000_000, describe: '退烧药，饭后半包' };
  await world.as('parent').post(`${PATH}/register`, earlierMedicine);

  await test.step('the mother registers a medicine', async () => {
    await world.open({ as: 'parent', open: home }, mother);
    await press(mother, '登记服药');
    await press(mother, '导入上次');
    const description = mother.getByPlaceholder(/^请输入药物名称/);
    await expect(description).toHaveValue(earlierMedicine.describe);
    await press(mother, '提交');
    await sees(mother, '服药时间不能早于当前时间');
    await chooseTime(mother, '21时');
    await description.fill('退烧药，饭后一包');
    await press(mother, '提交');
    await signAndSave(mother);
    await sees(mother, '提交成功');
  });

  const registration = await test.step('the mother corrects the date', async () => {
    await mother.getByRole('button', { name: '2026-11-30 21:00 妈妈申请 待确认' }).click();
    await press(mother, '编辑');
    await chooseTime(mother, '12月', '1日', '12时');
    await press(mother, '提交');
    await signAndSave(mother);
    await sees(mother, '修改成功');
    const registration = mother.getByRole('button', { name: /^2026-12-01 12:00 妈妈申请/ }).first();
    await expect(registration).toContainText('待确认');
    return registration;
  });

  await test.step('the teacher accepts the medicine, and refuses another one', async () => {
    await world.time('2026-12-01 08:00');
    const teacher = await world.open({ as: 'teacher', open: 'MedicineStack' }, await context.newPage());
    await teacher.getByPlaceholder('输入学生姓名').fill(' 李沐辰 ');
    await expect(teacher.getByRole('tab', { name: '待确认(4)' })).toBeVisible();
    await press(teacher, /^李沐辰 服药时间 2026-12-01 12:00.*妈妈$/);
    await sees(teacher, '退烧药，饭后一包');
    await press(teacher, '同意');
    await press(teacher, '确定');
    await sees(teacher, '审核完成');
    await expect(teacher.getByRole('tab', { name: '待确认(3)' })).toBeVisible();
    await waitForNoToast(teacher);
    await press(teacher, /^李沐辰 服药时间 2026-11-30 08:53.*妈妈$/);
    await press(teacher, '拒绝');
    await press(teacher, '确定');
    await sees(teacher, '请选择原因');
    await tap(teacher, '其他');
    await teacher.getByPlaceholder('请输入其他原因（选填）').fill('药盒上没有名字');
    await press(teacher, '确定');
    await sees(teacher, '审核完成');
  });

  await test.step('the nurse records that it was given, then four others in one batch', async () => {
    await world.time('2026-12-01 12:05');
    const nurse = await world.open({ as: 'nurse', open: 'MedicineStack' }, await context.newPage());
    await nurse.getByRole('tab', { name: /^待服药/ }).click();
    await button(nurse, /^李沐辰 服药时间 2026-12-01 12:00/).click();
    await press(nurse, '确认服药');
    await sees(nurse, '你未选择服药时间');
    await chooseTime(nurse);
    await nurse.getByPlaceholder(/^请填写服药情况/).fill('喝完就睡着了');
    await pick(nurse, () => press(nurse, '添加图片'), photo(300, 300));
    await expect(button(nurse, '删除图片1')).toBeVisible();
    await press(nurse, '确认服药');
    await sees(nurse, '提交成功');

    await press(nurse, '批量处理');
    const marks = nurse.getByRole('checkbox').filter({ hasNotText: '全选' });
    for (const place of [0, 1, 2, 3]) await marks.nth(place).click();
    await press(nurse, '批量提交服药单');
    await chooseTime(nurse);
    const before = (await rows(world, 3)).length;
    await press(nurse, '提交');
    await sees(nurse, '提交成功');
    expect((await rows(world, 3)).length).toBe(before + 4);
  });

  await test.step('the mother reads the note of the nurse, and why the other medicine was refused', async () => {
    await mother.bringToFront();
    await registration.click();
    await sees(mother, '喝完就睡着了');
    await press(mother, '返回');
    await press(mother, /^2026-11-30 08:53 .*已拒绝$/);
    await sees(mother, '药盒上没有名字');
  });
});

test('a teacher registers a medicine and reminds the parents, and the father accepts it with his signature', async ({
  page: teacher,
  world,
  context,
}) => {
  await world.time('2026-11-30 20:00');
  await world.open({ as: 'teacher', open: 'MedicineStack' }, teacher);
  await press(teacher, '登记服药');
  await press(teacher, '提交');
  await sees(teacher, '请选择学生');
  await press(teacher, /^服药学生/);
  await tap(teacher, '李沐辰');
  await press(teacher, /^确定/);
  await chooseTime(teacher, '21时');
  await teacher.getByPlaceholder(/^请输入药物名称/).fill('止咳糖浆5毫升');
  await pick(teacher, () => press(teacher, '添加图片'), photo(300, 300));
  await expect(button(teacher, '删除图片1')).toBeVisible();
  await press(teacher, '提交');
  await sees(teacher, '提交成功');

  const id = await idOf(world, 1, '李沐辰');
  await world.open({ as: 'teacher', open: detail(id) }, teacher);
  // The parents get one reminder, even if its answer is lost.
  await world.faults({ path: '*/remind/*', drop: true, times: 1 });
  await press(teacher, '提醒家长');
  await sees(teacher, '网络中断，可能已提交成功');
  expect(await world.requests(`/remind/${id}`)).toHaveLength(1);
  await waitForNoToast(teacher);
  await press(teacher, '提醒家长');
  await sees(teacher, '已发送提醒');
  await press(teacher, '呼叫家长');
  await expect(button(teacher, '爸爸 李志远 13500000513')).toBeVisible();

  const father = await world.open({ as: 'father', open: detail(id) }, await context.newPage());
  await press(father, '同意');
  await signAndSave(father);
  await sees(father, '审核完成');
  expect((await rows(world, 2)).map((row) => row.id)).toContain(id);
});

test('a teacher accepts many registrations at once, except those that wait for the parents', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: 'MedicineStack' });
  await press(page, '批量处理');
  await page.getByRole('checkbox').last().click();
  await press(page, '拒绝');
  await page.getByPlaceholder('请填写驳回理由').fill('药已过期');
  await press(page, '确认');
  await sees(page, '处理成功！');
  await waitForNoToast(page);

  const all = await rows(world, 1);
  const ofParents = all.filter(({ userRole }) => userRole === 3);
  expect(ofParents.length).toBeGreaterThan(8);
  await press(page, '同意');
  await sees(page, '需选中服药单～');
  await page.getByRole('checkbox', { name: '全选' }).click();
  await waitForNoToast(page);
  await press(page, '拒绝');
  await sees(page, `,共${ofParents.length}人...`);
  await press(page, '确认');
  await sees(page, '请填写拒绝原因！'); // the reason of the last refusal doesn't count for these children
  await press(page, '取消');
  await page.getByRole('checkbox', { name: '李沐辰' }).click();
  await waitForNoToast(page);
  await press(page, '同意');
  await press(page, '确认');
  await sees(page, '处理成功！');
  await expect(page.getByRole('checkbox')).toHaveCount(2);
  expect((await rows(world, 1)).length).toBe(all.length - ofParents.length + 1);

  // The chosen grade is kept for the batch.
  await press(page, '返回');
  await press(page, '班级 所有班级');
  await press(page, '确定'); // chooses the grade whose classes are shown
  await press(page, '班级 小班');
  await chooseOption(page, '中班');
  await expect(button(page, '班级 中班')).toBeVisible();
  await expect(button(page, /小一班/)).toHaveCount(0);
  await press(page, '批量处理');
  await sees(page, '暂时没有相关数据');
});

test('the batch screen loads more registrations if the first page has none that the school can decide on', async ({
  page,
  world,
}) => {
  await world.time('2026-12-01 08:00');
  await world.open({ as: 'teacher', open: 'MedicineStack' });
  await Promise.all(Array.from({ length: 100 }, () => world.as('teacher').post(`${PATH}/register`, medicine)));
  await press(page, '批量处理');
  await expect(page.getByRole('checkbox', { name: '李沐辰' })).toBeVisible();
});

test('no medicine is given twice', async ({ page, world }) => {
  await world.time('2026-12-01 12:00');
  await world.open({ as: 'nurse', open: detail('51102') });
  await chooseTime(page);
  const record = { doseTime: 1_796_000_000, remark: '', imageList: [] };
  await world.as('teacher').post(`${PATH}/take`, { ...record, registrationIds: ['51102'] });
  await press(page, '确认服药');
  await sees(page, '李沐辰的服药登记已有服药记录');
  await sees(page, '已服药');
  await expect(button(page, '确认服药')).toHaveCount(0);

  // After a lost answer the page shows what has happened.
  await world.open({ as: 'nurse', open: detail('52102') });
  await chooseTime(page);
  await world.faults({ path: '*/take', lose: true, times: 1 });
  await press(page, '确认服药');
  await sees(page, '网络中断，可能已提交成功');
  await sees(page, '已服药');

  // One of a batch was given meanwhile: none of the others is recorded.
  await world.open({ as: 'nurse', open: 'MedicineStack' });
  await page.getByRole('tab', { name: /^待服药/ }).click();
  await press(page, '批量处理');
  const mark = (name: string) => page.getByRole('checkbox', { name, exact: true });
  for (const name of ['陈一鸣', '赵子墨']) await mark(name).click();
  await press(page, '批量提交服药单');
  await sees(page, '陈一鸣, 赵子墨');
  await chooseTime(page);
  await world.as('teacher').post(`${PATH}/take`, { ...record, registrationIds: ['52202'] });
  await press(page, '提交');
  await sees(page, '陈一鸣的服药登记已有服药记录');
  expect(await idOf(world, 2, '赵子墨')).toBe('53102');
  await expect(page.getByText('陈一鸣, 赵子墨')).toHaveCount(0);
  await world.faults({ path: '*/take', lose: true, times: 1 });
  await press(page, '提交');
  await sees(page, '所选服药单均已处理');
  await press(page, '返回');
  await expect(mark('赵子墨')).toHaveCount(0);
});

test('nobody can accept or edit an outdated version of a registration', async ({ page: teacher, world, context }) => {
  await world.time('2026-12-01 12:00');

  // While the teacher reads the registration, the mother changes it, and then withdraws it.
  await world.open({ as: 'teacher', open: detail('51101') }, teacher);
  await sees(teacher, '待确认');
  await world.as('parent').put(`${PATH}/51101`, { ...medicine, describe: '只吃半包', registrationId: '51101' });
  await press(teacher, '同意');
  await press(teacher, '确定');
  await sees(teacher, '内容已被修改，请核对后再操作');
  await sees(teacher, '只吃半包');
  await waitForNoToast(teacher); // by then, the page has reloaded
  await world.as('parent').patch(`${PATH}/51101`, { registrationId: '51101', remark: '信息错误' });
  await press(teacher, '同意');
  await press(teacher, '确定');
  await sees(teacher, '李沐辰的服药登记已经撤回');
  await expect(button(teacher, '同意')).toHaveCount(0);

  // Another mother changes hers just before it is accepted in a batch.
  await world.open({ as: 'teacher', open: 'MedicineStack' }, teacher);
  await press(teacher, '批量处理');
  const tick = (name: string) => teacher.getByRole('checkbox', { name, exact: true });
  for (const name of ['陈一鸣', '陈一诺']) await tick(name).click();
  await press(teacher, '同意');
  const changed = { ...medicine, studentId: 522, describe: '只吃半包', registrationId: '52201' };
  await world.as('siblings').put(`${PATH}/52201`, changed);
  await press(teacher, '确认');
  await sees(teacher, '陈一鸣的服药登记已有变动，请核对后再操作');
  await sees(teacher, '只吃半包');
  await expect(tick('陈一鸣')).not.toBeChecked();
  await waitForNoToast(teacher);

  // The others are accepted. The mother who is correcting one of them is told so before she signs.
  const mother = await world.open({ as: 'siblings', open: detail('52101') }, await context.newPage());
  await press(mother, '编辑');
  await mother.getByPlaceholder('请输入留言（最多80个字）').fill('改成晚上');
  await press(teacher, '同意');
  await press(teacher, '确认');
  await sees(teacher, '处理成功！');
  expect((await rows(world, 1)).map(({ id }) => id)).toContain('52201');
  await press(mother, '提交');
  await sees(mother, '该登记已处理，不能再修改');
});

test('siblings have separate lists and forms, and a slow import does not overwrite what was typed meanwhile', async ({
  page,
  world,
}) => {
  await world.time('2026-12-01 08:00');
  await world.open({ as: 'siblings', open: home });
  await expect(button(page, /妈妈申请/).first()).toBeVisible();
  const childNames = async () => {
    const { data } = await world.as('siblings').get<{ data: Row[] }>(`${PATH}/list/parent`);
    return new Set(data.map(({ name }) => name));
  };
  expect(await childNames()).toEqual(new Set(['陈一诺']));

  await press(page, '全部');
  await page.getByRole('menuitem', { name: '2023' }).click();
  await expect(button(page, /妈妈申请/)).toHaveCount(1);

  // A link to the brother's dose: the form says whose it is.
  await world.open({ as: 'siblings', open: detail('52201') });
  await press(page, '编辑');
  await sees(page, '服药学生 : 陈一鸣');

  await world.open({ as: 'siblings', open: home });
  await press(page, '登记服药');
  await sees(page, '服药学生 : 陈一诺');
  await world.faults({ path: '*/last', delay: 1500 });
  const message = page.getByPlaceholder('请输入留言（最多80个字）');
  await press(page, '导入上次');
  await message.fill('药在老师桌上');
  await expect(page.getByPlaceholder(/^请输入药物名称/)).toHaveValue(/./);
  await expect(message).toHaveValue('药在老师桌上');
});
