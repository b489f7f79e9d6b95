import { listOf, question, withoutNulls } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** Contents belong to the user, not to the child that the host has selected. */
const forAnyChild = { isForAnyChild: true };

/** A column of the feed, with its child columns. */
export type NavColumn = {
  navId: Id;
  title: string;
  cover?: string;
  /** 1: shown as a list of wide covers. */
  isLandscape?: number;
  children?: NavColumn[] | null;
};

/** With `pid`, returns the child columns of that column. */
export const getColumns = question(
  (params: { navId?: Id; pid?: Id } = {}) => ({
    url: params.navId === undefined ? eduUrl`/app/v1/content/navs` : eduUrl`/app/v1/content/navs/${params.navId}`,
    method: 'get',
    params,
    ...forAnyChild,
  }),
  (body: { list?: NavColumn[] | null; recommendTabDisplay?: number }) => ({
    list: withoutNulls(listOf(body)),
    /** Whether the recommended contents have a tab. */
    hasRecommended: body.recommendTabDisplay === 1,
  }),
);

/** A content as lists show it. */
export type ContentItem = {
  contentId: Id;
  /** 2: a film, which the host's own page plays. */
  contentType: number;
  title?: string;
  subtitle?: string;
  cover?: string;
  video?: string;
  /** 1 and 4: square; 2: upright; 3 and all others: wide. */
  coverRatio?: number | string;
  tags?: { tagId: Id; tagName: string }[];
  pv?: number;
};

type ContentSearch = { page: number; perPage: number } & (
  | { navId: Id; isRecommend: boolean; grade?: number }
  | { keyword: string }
);

export const getContentList = question(
  (params: ContentSearch) => ({ url: eduUrl`/app/v1/content/contents`, method: 'get', params, ...forAnyChild }),
  listOf<ContentItem>,
);

/** The user's favourites. */
export const getCollectList = question(
  (params: { page: number; perPage: number }) => ({
    url: eduUrl`/app/v1/content/contents/fav`,
    method: 'get',
    params,
    ...forAnyChild,
  }),
  listOf<ContentItem>,
);

/** A file that belongs to a content. Those with the same `label` make a group. */
export type ContentResource = { id: Id; label?: string; url: string; originName?: string; mime?: string };

export type ContentDetail = Omit<ContentItem, 'contentId' | 'contentType'> & {
  isLike?: boolean | number;
  isFav?: boolean | number;
  /** HTML. */
  content?: string;
  resources?: ContentResource[] | null;
  familyTaskTemplateId?: Id | null;
};

/** Returns an empty record if the content has been withdrawn. */
export const getContentDetail = question(
  (params: { contentId: Id }) => ({
    url: eduUrl`/app/v1/content/contents/${params.contentId}`,
    method: 'get',
    params,
    ...forAnyChild,
  }),
  (body: ContentDetail | '' | null): Partial<ContentDetail> => body || {},
);

export const likesToggle = (data: { contentId: Id; likeStatus: 0 | 1 }) =>
  requestClient({ url: eduUrl`/app/v1/content/contents/${data.contentId}/like`, method: 'post', data, ...forAnyChild });

export const collectToggle = (data: { contentId: Id; favStatus: 0 | 1 }) =>
  requestClient({ url: eduUrl`/app/v1/content/contents/${data.contentId}/fav`, method: 'post', data, ...forAnyChild });

/** Subscribes to topics, 1 to 6. */
export const reportSubData = (data: { tagTypes: number[] }) =>
  requestClient({ url: eduUrl`/app/v1/content/tags/user`, method: 'post', data, ...forAnyChild });

export const reportDownData = (data: { contentId: Id }) =>
  requestClient({
    url: eduUrl`/app/v1/content/contents/${data.contentId}/event`,
    method: 'post',
    data,
    ...forAnyChild,
  });

/** An entry of the user's space on the cloud disk. */
export type CloudDiskEntry = { sourceId: Id; name: string; isFolder: number };

/** Lists the entries of a folder; "0" is the root of the space. */
export const getPreparationRoom = question(
  (params: { parentId: Id; type: 1 }) => ({ url: eduUrl`/app/v1/cloud-disk/sources`, method: 'get', params }),
  listOf<CloudDiskEntry>,
);

/** Puts a file of a content, `referenceId`, into a folder. */
export const transferPreparationRoom = (data: { parentId: Id; referenceId: Id; referenceType: 1 }) =>
  requestClient({ url: eduUrl`/app/v1/cloud-disk/sources/reference`, method: 'post', data });

/** A banner or a quick link. `linkType` 4 leads into the discover feed, any other one is opened by the host. */
export type GirdEntry = { title: string; img: string; link: string; linkType: number };

/** `position`: 1 the recommended column, 4 another one (`navId`), 5 the member centre. `girdType`: 1 quick links, 2 banners. */
export const getGirds = question(
  (params: { position: number; girdType: number; navId?: Id }) => ({
    url: eduUrl`/app/v1/content/girds`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  listOf<GirdEntry>,
);
