import { copyText } from '#/device/clipboard';
import { toast } from '#/kit';
import { toastOnError } from './toastOnError';

/** Copies a text to the clipboard, and says so in a toast when it is done. */
export const copy = (text: string, message = '复制成功') =>
  void toastOnError(
    copyText(text).then(() => toast.middle(message)),
    '复制失败，请重试',
  );
