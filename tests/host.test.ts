import { expect, test } from './preview';
import { host, press } from './userActions';

test('a parent of two switches to the other child, on the home or by what the host opens', async ({ page, world }) => {
  await world.open({ as: 'siblings' });
  await expect(page.getByText('陈一诺的家长')).toBeVisible();
  await press(page, '切换孩子');
  await expect(page.getByText('陈一鸣的家长')).toBeVisible();
  await press(page, '嘱托');
  await expect(page.getByText('陈一鸣的妈妈').first()).toBeVisible();

  await host(page, 'switchChild', '陈一诺');
  await host(page, 'open', 'rn://EntrustStack');
  await expect(page.getByText('陈一诺的妈妈').first()).toBeVisible();
});
