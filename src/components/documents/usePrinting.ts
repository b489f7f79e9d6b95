import { printHtml } from '#/device/print';
import type { Html } from '#/utils/html';
import { useGiving } from './useGiving';
import { withPictures } from './withPictures';

export const usePrinting = (document: () => Html) =>
  useGiving(async () => withPictures(document()), printHtml, '打印失败，请稍后再试');
