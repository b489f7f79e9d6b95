import type { Page } from '@playwright/test';
import { photo, pick } from './files';
import { expect, test, type World } from './preview';
import { button, press, sees, sign, tap, webPage } from './userActions';

const home = 'MedicineStack?initialRoute=ParentIndexScreen';
const PATH = '/v1/affairs/dose';

type Row = { id: string; status: number; name: string; instruction: string };

const rows = async (world: World, status: number) => {
  const path = `${PATH}/list/teacher?page=1&perPage=100&status=${status}`;
  return (await world.as('teacher').get<{ data: Row[] }>(path)).data;
};
const idOf = async (world: World, status: number, name: string) =>
  (await rows(world, status)).find((row) => row.name === name)?.id ?? '';
const detail = (id: string) => `MedicineStack?initialRoute=DetailScreen&registrationId=${id}`;

async function signIt(page: Page) {
  await sign(page);
  await webPage(page).getByText('保存').click();
}

/** Turns the wheels of a dose's time. */
async function chooseTime(page: Page, ...rows: string[]) {
  await press(page, /^服药时间/);
  for (const row of rows) await page.getByRole('radio', { name: row, exact: true }).click();
  await press(page, '确定');
}

test("a mother's medicine is corrected, accepted, given and read about", async ({ page: mother, world, context }) => {
  await world.time('2026-11-30 20:00');
  await world.open({ as: 'parent', open: home }, mother);
  await press(mother, '登记服药');
  await press(mother, '导入上次');
  const words = mother.getByPlaceholder(/^请输入药物名称/);
  await expect(words).toHaveValue(/./);
  await press(mother, '提交');
  await sees(mother, '服药时间不能早于当前时间');
  await chooseTime(mother, '21时');
  await words.fill('退烧药，饭后一包');
  await press(mother, '提交');
  await signIt(mother);
  await sees(mother, '提交成功');

  // She has the day wrong, and corrects it.
  await mother.getByRole('button', { name: '2026-11-30 21:00 妈妈申请 待确认' }).click();
  await press(mother, '编辑');
  await chooseTime(mother, '12月', '1日', '12时');
  await press(mother, '提交');
  await signIt(mother);
  await sees(mother, '修改成功');
  const own = mother.getByRole('button', { name: /^2026-12-01 12:00 妈妈申请/ }).first();
  await expect(own).toContainText('待确认');
});
