import type { Page } from '@playwright/test';
import { crop, photo, pick } from './files';
import { press, sees } from './userActions';

export const agree = (page: Page) => page.getByRole('checkbox', { name: '我已阅读并同意' }).last().click();

export async function upload(page: Page) {
  await pick(page, () => press(page, '上传本地照片'), photo(900, 600));
  await crop(page);
  await sees(page, '已完成');
}
