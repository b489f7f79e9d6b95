import type { Page } from '@playwright/test';
import { expect, test } from './preview';
import { press, sees } from './userActions';

const CALLING_PAGE = { as: 'teacher', open: 'ExampleStack?initialRoute=SelectionsPage' };
const SHOP = '/api/hw/address';

const address = (page: Page, name: string) => page.getByRole('radio', { name: new RegExp(`^${name},`) });
const area = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const showsAddress = (page: Page, text: string) =>
  expect(page.getByRole('button', { name: `地址 ${text}` })).toBeVisible();

test('the page that asked for an address gets its latest version, and no address once it is deleted', async ({
  page,
  world,
}) => {
  await world.open(CALLING_PAGE);
  await press(page, '地址 无');
  await address(page, '孙大伟').click();
  await press(page, /^编辑孙大伟/);
  await page.getByLabel('详细地址').fill('江南大道9号');
  await press(page, '保存');
  await sees(page, '修改成功');
  await expect(page.getByText('浙江省杭州市滨江区江南大道9号').last()).toBeVisible();
  await press(page, '返回');
  await showsAddress(page, '浙江省杭州市滨江区江南大道9号');

  await press(page, /^地址 /);
  await expect(address(page, '孙大伟')).toBeChecked();
  await press(page, /^编辑孙大伟/);
  await press(page, '删除');
  await press(page, '取消');
  await press(page, '删除');
  await press(page, '确定');
  await sees(page, '删除成功');
  await expect(address(page, '孙大伟')).toBeHidden();
  await press(page, '返回');
  await showsAddress(page, '无');
});

test('the form for a new address names the missing fields, and sends the area with its codes', async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', scene: 'empty', open: 'CommonStack?initialRoute=AddressScreen' });
  await expect(page.getByText('暂时没有相关数据')).toBeVisible();
  await press(page, '添加地址');
  await press(page, '保存');
  await expect(page.getByText('请填写姓名')).toHaveCount(2); // in a toast and at the field
  await page.getByLabel('姓名').fill('王芳');
  await expect(page.getByText('请填写姓名')).toHaveCount(0);
  await page.getByLabel('电话').fill('138-0000 0009');
  await expect(page.getByLabel('电话')).toHaveValue('13800000009');
  await page.getByLabel('详细地址').fill('人民路1号');

  await press(page, /^地区/);
  for (const name of ['浙江省', '杭州市']) await area(page, name).click();
  await page.getByRole('tab', { name: '浙江省' }).click();
  await area(page, '江苏省').click();
  await expect(page.getByRole('tab')).toHaveText(['江苏省', '请选择']);
  for (const name of ['苏州市', '姑苏区']) await area(page, name).click();
  await expect(page.getByText('江苏省,苏州市,姑苏区')).toBeVisible();

  await page.getByRole('switch', { name: '设为默认地址' }).click();
  await press(page, '保存');
  await sees(page, '添加成功');
  await expect(address(page, '王芳')).toBeVisible();
  const sent = (await world.requests('/v1/crm/query')).map(({ body }) => body as { method: string; param: object });
  expect(sent.find(({ method }) => method === 'post')?.param).toEqual({
    name: '王芳',
    mobile: '13800000009',
    area: '江苏省,苏州市,姑苏区',
    province_code: 320000,
    city_code: 320500,
    district_code: 320508,
    address: '人民路1号',
    zip_code: '',
    is_default: 1,
  });
});

test("a list of cities that can't be loaded can be retried, and never shows the cities of another province", async ({
  page,
  world,
}) => {
  await world.open({ as: 'teacher', open: 'CommonStack?initialRoute=CreateEditAddress' });
  await press(page, /^地区/);
  await area(page, '浙江省').click();
  await expect(area(page, '杭州市')).toBeVisible();
  await page.getByRole('tab', { name: '浙江省' }).click();
  await world.faults({ path: '/v1/contact/areas', status: 500, body: {} });
  await area(page, '广东省').click();
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await expect(area(page, '杭州市')).toBeHidden();
  await world.faults();
  await press(page, '点击重试');
  await expect(area(page, '深圳市')).toBeVisible();
});

test("an address can't be edited before it has loaded, and a failed save keeps what was typed", async ({
  page,
  world,
}) => {
  await world.faults({ path: `${SHOP}/1`, status: 500, body: {} });
  await world.open({ as: 'teacher', open: 'CommonStack?initialRoute=CreateEditAddress&id=1' });
  await expect(page.getByText('数据获取失败！')).toBeVisible();
  await expect(page.getByText('删除')).toBeHidden();
  await world.faults();
  await press(page, '点击重试');
  const name = page.getByLabel('姓名');
  await expect(name).toHaveValue('林慧敏');

  // A save that fails leaves the form as it is, and leaving it asks first.
  await expect(page.getByRole('alert')).toHaveCount(0);
  await name.fill('林慧');
  await world.faults({ path: `${SHOP}/1`, status: 500, body: { message: '服务器开小差了' } });
  await press(page, '保存');
  await sees(page, '服务器开小差了');
  await press(page, '返回');
  await press(page, '继续填写');
  await expect(name).toHaveValue('林慧');
});

test('fields that are missing in a stored address are empty, and can be filled in', async ({ page, world }) => {
  const record = { id: 1, name: '林慧敏', mobile: null, province_name: null, address: null };
  await world.faults({ method: 'GET', path: `${SHOP}/1`, body: { data: { data: record } } });
  await world.open({ as: 'teacher', open: 'CommonStack?initialRoute=CreateEditAddress&id=1' });
  await expect(page.getByLabel('姓名')).toHaveValue('林慧敏');
  await expect(page.getByText(/null|undefined/)).toHaveCount(0);
  await page.getByLabel('电话').fill('13800000001');
  await press(page, '保存');
  await expect(page.getByText('请填写省市区').first()).toBeVisible();
});
