import type { NoticeDetail } from '#/screens/notice/requests/notices';

/** What somebody who passes or signs a notice has read of it. */
export const textOf = ({ title, content }: Pick<NoticeDetail, 'title' | 'content'>) => ({ title, content });
