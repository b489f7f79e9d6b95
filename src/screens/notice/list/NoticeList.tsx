import { useCallback } from 'react';
import { PagedList } from '../../../components/PagedList';
import { usePaging } from '../../../components/usePaging';
import type { Id } from '../../../services/serviceAddresses';
import { px } from '../../../theme';
import { myNoticeList, type NoticeItem, noticeList, noticePaddingList } from '../requests';
import { noticeLists } from './cardMarks';
import { NoticeListItem } from './NoticeListItem';
import { ReviewList } from './ReviewList';

type Props = {
  /** 1 what the viewer has published, 2 the school's notices, 3 those that wait for the viewer's review. */
  type: keyof typeof requests;
  /** Leaves the notices of one class. */
  classId?: Id;
};

export function NoticeList({ type, classId = '' }: Props) {
  const list = usePaging({
    key: ['noticeList', type, classId],
    load: async (page) => {
      const { data } = await requests[type]({ page, pageSize: 10, classIds: classId === '' ? [] : [classId] });
      return data;
    },
  });
  const renderItem = useCallback(
    ({ item }: { item: NoticeItem }) => <NoticeListItem type={type} item={item} />,
    [type],
  );

  if (type === noticeLists.review) return <ReviewList {...list} />;
  return (
    <PagedList
      {...list}
      keyExtractor={({ noticeId }) => String(noticeId)}
      renderItem={renderItem}
      contentContainerStyle={{ flexGrow: 1, padding: px(16) }}
    />
  );
}

const requests = { 1: myNoticeList, 2: noticeList, 3: noticePaddingList };
