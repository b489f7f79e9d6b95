import { useState } from 'react';
import { commonImages } from '#/assets/images/common';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { Container } from '#/components/page/Container';
import { Title } from '#/components/page/Title';
import { Loaded } from '#/components/requests/Loaded';
import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useRequest } from '#/components/requests/useRequest';
import { type ClockinRecord, commentListApi, submitDetailApi } from '#/screens/babyTask/requests/checkIns';
import { share } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { brandName } from '#/utils/build';
import { CommentInput } from './CommentInput';
import { CommentRow } from './CommentRow';
import { type ReplyTarget, writerOf } from './commentPeople';
import { TaskItem } from './TaskItem';

type Params = {
  clockinId: Id;
  /** The task's `type`. 1: check-ins can be liked and commented on. */
  type: number;
  taskName: string;
};

/** One check-in with its comments. */
export function SubmitDetailScreen({ route }: ScreenProps<'BabyTaskStack', Params>) {
  const { clockinId = 0, type = 1, taskName } = route.params ?? {};
  const checkIn = useRequest(submitDetailApi, [{ clockinId }]);
  const comments = usePaging(commentListApi, (page) => [{ ...page, clockinId }]);
  const [replyTarget, setReplyTarget] = useState<ReplyTarget>();

  return (
    <Container>
      <Loaded request={checkIn}>
        {(record) => (
          <>
            <ShareButton checkIn={record} taskName={taskName} />
            <PagedList
              request={comments}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => (
                <CommentRow
                  comment={item}
                  clockinId={clockinId}
                  onReply={() => setReplyTarget({ replayId: item.id, name: writerOf(item) })}
                />
              )}
              _ListHeaderComponent={
                <>
                  <TaskItem {...record} type={type} isDetail onComment={() => setReplyTarget({ replayId: 0 })} />
                  {type === 1 && <Title name="评论" />}
                </>
              }
              emptyDataText="暂无评论"
            />
          </>
        )}
      </Loaded>
      <CommentInput clockinId={clockinId} replyTarget={replyTarget} onClose={() => setReplyTarget(undefined)} />
    </Container>
  );
}

/** The button in the header. */
function ShareButton({ checkIn, taskName = '' }: { checkIn: ClockinRecord; taskName?: string }) {
  const shareCheckIn = () =>
    share({
      type: 0,
      title: `${checkIn.studentName || '宝贝'}完成了任务${taskName}`,
      description: `来${brandName}，共同陪伴孩子成长`,
      thumbImage: '',
      url: webUrl`/babyTask/checkInDetail?checkInId=${checkIn.clockinId}`,
    });
  useHeaderButton('分享', shareCheckIn, { icon: commonImages.moreIcon });
  return null;
}
