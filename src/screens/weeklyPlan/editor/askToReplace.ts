import { confirm } from '#/kit';

/** Asks before a copy replaces what is written for `time`: that can't be undone. */
export const askToReplace = (time: '当天' | '本周') =>
  confirm({ title: '提示', content: `${time}已填写的内容将被替换，确定复制吗？` });
