import { confirm } from '#/kit';

/** Asks before a copy takes the place of what is written for `time`: nothing would bring that back. */
export const askToReplace = (time: '当天' | '本周') =>
  confirm({ title: '提示', content: `${time}已填写的内容将被替换，确定复制吗？` });
