import type { Page } from '@playwright/test';

/** Draws on the signature page that was opened last. */
export async function sign(page: Page) {
  const box = await page.locator('iframe').last().contentFrame().getByLabel('签名区').boundingBox();
  if (!box) throw new Error('There is nowhere to sign');
  const at = (x: number, y: number) => [box.x + box.width * x, box.y + box.height * y] as const;
  await page.mouse.move(...at(0.3, 0.2));
  await page.mouse.down();
  for (const step of [0.3, 0.4, 0.5, 0.6, 0.7]) await page.mouse.move(...at(step % 0.2 > 0.05 ? 0.3 : 0.7, step));
  await page.mouse.up();
}
