import dayjs from 'dayjs';
import { settings } from '#/settings';
import { platformTime } from '#/utils/platformTime';
import { isUrl } from '#/utils/text';
import type { NoticeForm } from './requests/notices';

const noticeCover = `${settings.mediaUrl}/production/app/notice/default_cover.jpg`;

/** A blank notice, or one that starts from a record: a template, a draft, a copy, or the notice that is edited. */
export function startNotice(type: number, record: Partial<NoticeForm> = {}): NoticeForm {
  const isNew = !record.noticeId;
  const createTime = dayjs(platformTime()).unix();
  const form: NoticeForm = {
    type,
    title: '',
    templateId: '0',
    isTop: 0,
    topEndtime: inSevenDays(),
    isSign: 0,
    musicId: '0',
    scopeType: 0,
    scope: [],
    content: '',
    isAudit: 0,
    placeholder: isNew ? '' : '发布范围不可修改',
    createTime,
    // An edited notice leaves these out if its record doesn't have them: the platform then keeps what is stored.
    ...(isNew && { backgroundId: '0', publishUserType: 1 }),
    ...record,
    noticeId: record.noticeId || '',
    cover: record.cover || noticeCover,
  };
  // A copied notice or a draft may be old: it gets today's date, and its time at the top may be over.
  return isNew ? { ...form, ...pinned(form, form.isTop === 1), createTime } : form;
}

const inSevenDays = () => String(dayjs(platformTime()).add(7, 'day').unix());

/** Pins a notice to the top, or unpins it. If its end is missing or has passed, it gets a new one. */
export const pinned = ({ topEndtime }: NoticeForm, isTop: boolean) => ({
  isTop: isTop ? 1 : 0,
  topEndtime: Number(topEndtime) > platformTime() / 1000 ? topEndtime : inSevenDays(),
});

export const isSameNotice = (one: NoticeForm, other: NoticeForm) =>
  Object.entries({ ...one, ...other }).every(
    ([field]) => one[field as keyof NoticeForm] === other[field as keyof NoticeForm],
  );

/** Returns a new notice with the content of an existing one. Its recipients are still to be chosen. */
export const copyOf = <Record extends Partial<NoticeForm>>(record: Record) => ({
  ...record,
  noticeId: '',
  scopeType: 0,
  scope: [],
});

/** What is saved as a draft. The draft of a published notice becomes a new notice. */
export const draftOf = (form: NoticeForm, draftId: string) => ({ ...copyOf(form), placeholder: '', draftId });

/** Returns an error message for the first missing or invalid field, or undefined if there is none. */
export function problemOf({ type, title, content, cover, noticeId, scopeType, scope }: NoticeForm) {
  if (!title) return '请填写标题';
  if (type === 1 && !content) return '请填写内容';
  if (type === 2 && !isUrl(content)) return '请填写有效的网页链接';
  if (!cover) return '请上传封面';
  const hasRecipients = scopeType === 4 || (scopeType > 0 && scope.length > 0);
  if (!noticeId && !hasRecipients) return '请选择发布范围';
}
