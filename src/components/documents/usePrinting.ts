/*
 * Embeds the document's pictures before printing; if one can't be loaded, printing never starts.
 */
import { printHtml } from '#/device/print';
import type { Html } from '#/utils/html';
import { useMakeAndOpen } from './useMakeAndOpen';
import { withPictures } from './withPictures';

export const usePrinting = (document: () => Html) =>
  useMakeAndOpen(async () => withPictures(document()), printHtml, '打印失败，请稍后再试');
