import { listOf, type Page, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// Times are Unix seconds; switches are 0 or 1; lists page from 1, ten rows each.

/** What every record of a notice says of it. */
type Notice = {
  noticeId: Id;
  /** 1 rich text: `content` is HTML; 2 a link: `content` is its address. */
  type: number;
  title: string;
  cover: string;
  isTop: number;
  /** The addressees must sign. */
  isSign: number;
  createTime: Id;
};

/** How a viewer stands to a notice. */
type Standing = {
  /** 1 published, 2 awaiting review, 3 rejected. */
  status: number;
  /** The viewer is an addressee. */
  isScope: number;
  /** The picture of the viewer's signature; "" while not signed. */
  signUrl: string;
  /** How many addressees have read and signed. */
  readNum: number;
  signNum: number;
};

export type NoticeItem = Notice &
  Standing & {
    /** The last change; 0 for none. */
    updateTime: number;
    /** When the viewer read it last; 0: unread. */
    readTime: number;
    createName: string;
    /** How many it is addressed to. */
    publishNum: number;
  };

/** The colour of a notice's page, and the pictures at its head and its foot. */
export type NoticeBackdrop = { bgColor: string; head: string; bottom: string };

export type NoticeDetail = Notice &
  Standing & {
    content: string;
    templateId: Id;
    topEndtime: Id;
    musicId: Id;
    scopeType: number;
    scope: Id[];
    createUser: string;
    createUserId: Id;
    background?: NoticeBackdrop;
    musicUrl: string;
    unreadNum: number;
    unsignNum: number;
    totalNum: number;
    signUser: string;
    signTime: number;
  };

/** What the editor builds, the drafts keep and the platform is sent. */
export type NoticeForm = Notice & {
  content: string;
  templateId: Id;
  topEndtime: Id;
  musicId: Id;
  /** 0 not chosen yet, 1 classes, 2 students, 3 staff, 4 the whole school. */
  scopeType: number;
  /** The ids of those chosen; none for the whole school. */
  scope: Id[];
  /** `scope` in words. */
  placeholder: string;
  /** "0" for none. Of an edited notice it may be unknown, as is the next; what is left out stays as it was. */
  backgroundId?: Id;
  /** The sender shown: 1 the publisher, 2 the school. */
  publishUserType?: number;
  isAudit: 0;
  /** Only drafts have one. */
  draftId?: string;
  /** Comes with the record of an edited notice. */
  background?: NoticeBackdrop;
};

/** No class stands for all of them. */
type ClassPage = Page & { classIds: Id[] };

/** The school's notices, by class or by keyword. */
export const noticeList = question(
  (params: ClassPage | (Page & { keyword: string })) => ({
    url: eduUrl`/v1/interaction/notices`,
    method: 'get',
    params,
  }),
  listOf<NoticeItem>,
);

/** What the viewer has published. */
export const myNoticeList = question(
  (params: ClassPage) => ({ url: eduUrl`/v1/interaction/notices/mine`, method: 'get', params }),
  listOf<NoticeItem>,
);

/** What waits for the viewer's review. */
export const noticePaddingList = question(
  (params: Page) => ({ url: eduUrl`/v1/interaction/notices/pending`, method: 'get', params }),
  listOf<NoticeItem>,
);

export const noticeDetail = question(
  (noticeId: Id) => ({ url: eduUrl`/v1/interaction/notices/${noticeId}`, method: 'get' }),
  ({ data }: { data: NoticeDetail }) => data,
);

export const noticeCreate = (data: NoticeForm) =>
  requestClient({ url: eduUrl`/v1/interaction/notices`, method: 'post', data });

export const noticeEdit = (data: NoticeForm) =>
  requestClient({ url: eduUrl`/v1/interaction/notices/${data.noticeId}`, method: 'put', data });

export const noticeDelete = (noticeId: Id) =>
  requestClient({ url: eduUrl`/v1/interaction/notices/${noticeId}`, method: 'delete' });

/** `auditStatus`: 1 pass, 2 reject, with the reason in `remark`. */
export const noticeApprove = (data: { noticeIds: Id[]; auditStatus: 1 | 2; remark: string }) =>
  requestClient({ url: eduUrl`/v1/interaction/notices/approve`, method: 'patch', data });

/** Told twice it is still one reading: a short gap in the connection may repeat it like a question. */
export const noticeReadReport = question(
  (noticeId: Id) => ({
    url: eduUrl`/v1/interaction/notices/${noticeId}/read`,
    method: 'patch',
    data: { noticeId },
  }),
  () => true,
);

export const noticeSignReport = (noticeId: Id, data: { noticeId: Id; signUrl: string }) =>
  requestClient({ url: eduUrl`/v1/interaction/notices/${noticeId}/sign`, method: 'patch', data });
