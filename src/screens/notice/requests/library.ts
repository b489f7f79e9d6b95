import { listOf, type Page, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';
import type { NoticeForm } from './notices';

// What a notice is made with: templates, music and backgrounds.

type Category = { cateId: Id; cateName: string };

export const noticeTemplateCategory = question(
  () => ({
    url: eduUrl`/v1/interaction/notices/templates/cate`,
    method: 'get',
  }),
  listOf<Category>,
);

export type NoticeTemplateItem = { templateId: Id; templateName: string; cover: string };

export const noticeTemplateList = question(
  (params: Page & { cate_id: Id }) => ({
    url: eduUrl`/v1/interaction/notices/templates`,
    method: 'get',
    params,
  }),
  listOf<NoticeTemplateItem>,
);

/** The fields that it shares with `NoticeForm` are copied to the new notice. */
export type NoticeTemplate = Partial<NoticeForm> & Pick<NoticeForm, 'title' | 'content' | 'cover'>;

export const noticeTemplateDetail = question(
  (templateId: Id) => ({
    url: eduUrl`/v1/interaction/notices/templates/${templateId}`,
    method: 'get',
  }),
  ({ data }: { data: NoticeTemplate }) => data,
);

export const noticeMusicCategory = question(
  () => ({
    url: eduUrl`/v1/interaction/notices/music/cate`,
    method: 'get',
  }),
  listOf<Category>,
);

export type NoticeMusic = { musicId: Id; musicName: string; musicUrl: string };

/** Returns the whole category, without paging. */
export const noticeMusicList = question(
  (params: { cateId: Id }) => ({ url: eduUrl`/v1/interaction/notices/music`, method: 'get', params }),
  listOf<NoticeMusic>,
);

export type NoticeBackground = {
  id: Id;
  title?: string;
  thumbnail: string;
  bgColor: string;
  headerPic: string;
  bottomPic: string;
};

export const noticeBackgroundList = question(
  () => ({
    url: eduUrl`/v1/interaction/notices/background-images`,
    method: 'get',
  }),
  listOf<NoticeBackground>,
);
