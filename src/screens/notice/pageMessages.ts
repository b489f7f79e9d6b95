import type { Id } from '#/services/serviceAddresses';
import type { NoticeDetail, NoticeForm } from './requests/notices';

/** A message to the web page "/notice/preview". Fields that are left out don't change. */
export type NoticePreviewMessage = Partial<{
  title: string;
  htmlContent: string;
  createUser: string;
  createTime: Id;
  bgColor: string;
  /** The URLs of the pictures at the top and the bottom of the page. */
  header: string;
  bottom: string;
  musicUrl: string;
}>;

/** A published notice, for its readers. */
export const detailMessage = ({ background, ...notice }: NoticeDetail): NoticePreviewMessage => ({
  title: notice.title,
  htmlContent: notice.content,
  createUser: notice.createUser,
  createTime: notice.createTime || 0,
  bgColor: background?.bgColor || '',
  header: background?.head || '',
  bottom: background?.bottom || '',
  musicUrl: notice.musicUrl || '',
});

/** A notice before it is published. An edited one already shows its background. */
export const previewMessage = ({ background, ...form }: NoticeForm): NoticePreviewMessage => ({
  title: form.title,
  htmlContent: form.content,
  createUser: form.publishUserType === 2 ? '幼儿园名字' : '发布人姓名',
  createTime: form.createTime || 0,
  ...(background &&
    String(form.backgroundId) !== '0' && {
      bgColor: background.bgColor,
      header: background.head,
      bottom: background.bottom,
    }),
});
