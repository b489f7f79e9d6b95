import { copyText } from '#/device/clipboard';
import { toast } from '#/kit';
import { orSay } from './orSay';

/** Copies a text to the clipboard, and says so in a toast when it is done. */
export const copy = (text: string, words = '复制成功') =>
  void orSay(
    copyText(text).then(() => toast.middle(words)),
    '复制失败，请重试',
  );
