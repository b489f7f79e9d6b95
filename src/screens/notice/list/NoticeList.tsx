import { PagedList } from '#/components/requests/PagedList';
import { ReviewList } from '#/components/requests/ReviewList';
import { usePaging } from '#/components/requests/usePaging';
import {
  myNoticeList,
  type NoticeItem,
  noticeApprove,
  noticeList,
  noticePaddingList,
} from '#/screens/notice/requests/notices';
import type { Id } from '#/services/serviceAddresses';
import { cardListStyle } from './NoticeCard';
import { NoticeListItem } from './NoticeListItem';
import { noticeLists } from './noticeStatus';

type Props = {
  /** 1 what the viewer has published, 2 the school's notices, 3 those that wait for the viewer's review. */
  type: keyof typeof lists;
  /** Shows only the notices of this class. */
  classId?: Id;
};

/** A list of notices. It reloads whenever its screen is shown again. */
export function NoticeList({ type, classId }: Props) {
  const list = usePaging(lists[type], (page) => [{ ...page, classIds: classId ? [classId] : [] }], {
    isShrinking: type === noticeLists.review,
  });
  const card = (item: NoticeItem) => <NoticeListItem type={type} item={item} />;

  if (type === noticeLists.review) {
    return (
      <ReviewList
        request={list}
        idOf={({ noticeId }) => noticeId}
        textOf={({ title, updateTime }) => [title, updateTime]}
        renderCard={card}
        kind="通知"
        decide={(noticeIds, auditStatus, remark) => noticeApprove({ noticeIds, auditStatus, remark })}
        success="审核完成"
      />
    );
  }
  return (
    <PagedList
      request={list}
      keyExtractor={({ noticeId }) => String(noticeId)}
      renderItem={({ item }) => card(item)}
      contentContainerStyle={cardListStyle}
    />
  );
}

const lists = { 1: myNoticeList, 2: noticeList, 3: noticePaddingList };
