import { listOf, type Page, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// Times are Unix seconds; switches are 0 or 1; lists page from 1, ten rows each.

/** The fields that all records of a notice have. */
type Notice = {
  noticeId: Id;
  /** 1 rich text: `content` is HTML; 2 a link: `content` is its address. */
  type: number;
  title: string;
  cover: string;
  isTop: number;
  /** 1: the recipients must sign. */
  isSign: number;
  createTime: Id;
};

/** The status of a notice, and what the viewer has to do with it. */
type NoticeState = {
  /** 1 published, 2 awaiting review, 3 rejected. */
  status: number;
  /** 1: the viewer is a recipient. */
  isScope: number;
  /** The picture of the viewer's signature; "" while not signed. */
  signUrl: string;
  /** How many recipients have read and signed. */
  readNum: number;
  signNum: number;
};

export type NoticeItem = Notice &
  NoticeState & {
    /** The last change; 0 for none. */
    updateTime: number;
    /** When the viewer read it last; 0: unread. */
    readTime: number;
    createName: string;
    /** The number of recipients. */
    publishNum: number;
  };

/** The colour of a notice's page, and the pictures at its head and its foot. */
export type PageBackground = { bgColor: string; head: string; bottom: string };

export type NoticeDetail = Notice &
  NoticeState & {
    content: string;
    templateId: Id;
    topEndtime: Id;
    musicId: Id;
    scopeType: number;
    scope: Id[];
    createUser: string;
    createUserId: Id;
    background?: PageBackground;
    musicUrl: string;
    unreadNum: number;
    unsignNum: number;
    totalNum: number;
    signUser: string;
    signTime: number;
  };

/** The form of a notice, which is also saved as a draft and sent to the platform. */
export type NoticeForm = Notice & {
  content: string;
  templateId: Id;
  topEndtime: Id;
  musicId: Id;
  /** 0 not chosen yet, 1 classes, 2 students, 3 staff, 4 the whole school. */
  scopeType: number;
  /** The ids of the chosen classes or people; empty for the whole school. */
  scope: Id[];
  /** `scope` as a text. */
  placeholder: string;
  /** "0" for none. An edited notice may lack this field and the next one: the platform then keeps what is stored. */
  backgroundId?: Id;
  /** The sender shown: 1 the publisher, 2 the school. */
  publishUserType?: number;
  isAudit: 0;
  /** Only drafts have one. */
  draftId?: string;
  /** Comes with the record of an edited notice. */
  background?: PageBackground;
};

/** An empty `classIds` stands for all classes. */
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

/** Idempotent, and therefore a `question`: it is repeated after a short gap in the connection. */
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
