import { useCallback } from 'react';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { myNoticeList, type NoticeItem, noticeList, noticePaddingList } from '#/screens/notice/requests';
import type { Id } from '#/services/serviceAddresses';
import { aroundCards } from './NoticeCard';
import { NoticeListItem } from './NoticeListItem';
import { noticeLists } from './noticeStatus';
import { ReviewList } from './ReviewList';

type Props = {
  /** 1 what the viewer has published, 2 the school's notices, 3 those that wait for the viewer's review. */
  type: keyof typeof lists;
  /** Leaves the notices of one class. */
  classId?: Id;
};

/** A list of notices. It reloads whenever its screen is shown again. */
export function NoticeList({ type, classId }: Props) {
  const list = usePaging(lists[type], (page) => [{ ...page, classIds: classId ? [classId] : [] }]);
  const renderItem = useCallback(
    ({ item }: { item: NoticeItem }) => <NoticeListItem type={type} item={item} />,
    [type],
  );

  if (type === noticeLists.review) return <ReviewList list={list} />;
  return (
    <PagedList
      request={list}
      keyExtractor={({ noticeId }) => String(noticeId)}
      renderItem={renderItem}
      contentContainerStyle={aroundCards}
    />
  );
}

const lists = { 1: myNoticeList, 2: noticeList, 3: noticePaddingList };
