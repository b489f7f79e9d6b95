import type { NoticeDetail } from '#/screens/notice/requests/notices';

/** What a user has read of a notice before approving or signing it: it must not have changed by then. */
export const textOf = ({ title, content }: Pick<NoticeDetail, 'title' | 'content'>) => ({ title, content });
