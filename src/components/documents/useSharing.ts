import { downloadFile } from '#/device/downloadFile';
import { shareFile } from '#/device/shareFile';
import { fileName } from '#/utils/fileName';
import { Html } from '#/utils/html';
import { makePdf } from './makePdf';
import { toastOnError } from './toastOnError';
import { useMakeAndOpen } from './useMakeAndOpen';

/** Shares a PDF with another app, or saves it on the phone. `source` returns a document, or the address of a stored PDF. */
export const useSharing = (title: string, source: () => Html | string) =>
  useMakeAndOpen(
    async () => {
      const content = source();
      if (content instanceof Html) return (await makePdf(title, content))?.uri;
      return toastOnError(downloadFile(content, fileName(`${title}.pdf`)), '文件下载失败，请检查网络后重试');
    },
    shareFile,
    '分享失败，请稍后再试',
  );
