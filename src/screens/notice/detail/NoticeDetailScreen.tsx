import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useState } from 'react';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { useSender } from '#/components/requests/useSender';
import { Empty } from '#/kit';
import { NoticePage } from '#/screens/notice/NoticePage';
import { detailMessage } from '#/screens/notice/pageMessages';
import { noticeDetail, noticeReadReport } from '#/screens/notice/requests/notices';
import { reportUMeng } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { ActionBar } from './ActionBar';
import { ReviewButtons } from './ReviewButtons';
import { ShareButton } from './ShareButton';
import { SummaryBar } from './SummaryBar';

type Params = {
  noticeId: Id;
  /** Opens the notice for review. */
  isApproval: boolean;
};

/** One notice, for its recipients, its publisher or its reviewer. */
export function NoticeDetailScreen({ route }: ScreenProps<'NoticeStack', Params>) {
  const { noticeId = '', isApproval } = route.params ?? {};
  const detail = useRequest(noticeDetail, [noticeId], { when: noticeId !== '' });
  const [isShown, setIsShown] = useState(false);
  /**
   * Only a notice that has been shown can be signed or approved. The page of a link doesn't report that, so a link always
   * counts as readable.
   */
  const isReadable = isShown || detail.data?.type !== 1;
  useReading(noticeId);

  if (noticeId === '') return <Empty />;
  return (
    <Container>
      <Loaded request={detail}>
        {(notice) => (
          <>
            <ShareButton notice={notice} />
            {notice.type === 1 ? (
              <NoticePage message={detailMessage(notice)} onReadable={setIsShown} />
            ) : (
              <NoticePage link={notice.content} />
            )}
            {isApproval ? (
              notice.status === 2 && isReadable && <ReviewButtons noticeId={noticeId} request={detail} />
            ) : (
              <>
                {notice.status === 1 && <SummaryBar notice={notice} />}
                <ActionBar notice={notice} isReadable={isReadable} />
              </>
            )}
          </>
        )}
      </Loaded>
    </Container>
  );
}

/** Reports the notice as read each time the screen is shown, also after a return from another one. */
function useReading(noticeId: Id) {
  const { send } = useSender();
  const report = useEffectEvent((id: Id) => {
    reportUMeng('notice_details');
    if (id !== '') send(() => noticeReadReport(id)).catch(() => {}); // the request client has shown the reason
  });
  useFocusEffect(useCallback(() => report(noticeId), [noticeId]));
}
