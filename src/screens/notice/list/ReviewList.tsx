import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedList } from '#/components/requests/PagedList';
import { ReviewBar } from '#/components/requests/ReviewBar';
import { useChoice } from '#/components/requests/useChoice';
import type { Pages } from '#/components/requests/usePaging';
import { CheckMark, toast } from '#/kit';
import type { NoticeItem } from '#/screens/notice/requests';
import { useReview } from '#/screens/notice/useReview';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { aroundCards } from './NoticeCard';
import { NoticeListItem } from './NoticeListItem';
import { noticeLists } from './noticeStatus';

/** Notices that wait for review: a tap opens one, ticked ones are decided on together. */
export function ReviewList({ list }: { list: Pages<NoticeItem> }) {
  const choice = useChoice(list.data.map(({ noticeId }) => noticeId));
  const review = useReview({
    next: () => {
      choice.clear();
      void list.reload();
    },
  });
  const decide = (send: (noticeIds: Id[]) => void) => () =>
    choice.chosen.length > 0 ? send([...choice.chosen]) : toast.middle('请选择需要审核的通知');

  return (
    <View style={{ flex: 1 }}>
      <PagedList
        request={list}
        keyExtractor={({ noticeId }) => String(noticeId)}
        renderItem={({ item }) => (
          <Row item={item} isChosen={choice.chosen.includes(item.noticeId)} onToggle={choice.toggle} />
        )}
        contentContainerStyle={aroundCards}
      />
      {list.data.length > 0 && (
        <ReviewBar
          choice={choice}
          isBusy={review.isBusy}
          onPass={decide((noticeIds) => review.pass(noticeIds, '确定审核通过已选择的通知？'))}
          onReject={decide(review.reject)}
        />
      )}
    </View>
  );
}

type RowProps = { item: NoticeItem; isChosen: boolean; onToggle: (noticeId: Id) => void };

const Row = memo(function Row({ item, isChosen, onToggle }: RowProps) {
  return (
    <View style={styles.row}>
      <CheckMark aria-label={item.title} isChecked={isChosen} onPress={() => onToggle(item.noticeId)} />
      <View style={{ flex: 1 }}>
        <NoticeListItem type={noticeLists.review} item={item} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
});
