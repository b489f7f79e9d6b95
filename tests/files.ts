import type { Page } from '@playwright/test';
import { Resvg } from '@resvg/resvg-js';

export type PickedFile = { name: string; mimeType: string; buffer: Buffer };

const picture = (width: number, height: number, body: string): PickedFile => {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${body}</svg>`;
  return { name: 'photo.png', mimeType: 'image/png', buffer: new Resvg(svg).render().asPng() };
};

export const photo = (width: number, height: number) =>
  picture(width, height, '<rect width="50%" height="100%" fill="red"/>');

/** A picture of one colour, on which the platform finds no face. */
export const photoOfWall = () => picture(400, 400, '<rect width="100%" height="100%" fill="#cdb"/>');

/** Opens a picker with `open`, and gives it the files. */
export async function pick(page: Page, open: () => Promise<void>, ...files: PickedFile[]) {
  const chooser = page.waitForEvent('filechooser');
  await open();
  await (await chooser).setFiles(files);
}

/** Accepts the part of the picture that the cropper suggests. */
export async function crop(page: Page) {
  await page.getByLabel('待裁剪的图片').waitFor();
  await page.getByRole('button', { name: '选择', exact: true }).click();
}
