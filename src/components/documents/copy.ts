import { copyText } from '#/device/clipboard';
import { toast } from '#/kit';
import { orSay } from './orSay';

/** Lays a text ready to be pasted elsewhere, and says so once it is there. */
export const copy = (text: string, words = '复制成功') =>
  void orSay(
    copyText(text).then(() => toast.middle(words)),
    '复制失败，请重试',
  );
