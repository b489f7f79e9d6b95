import { PagedList } from '#/components/requests/PagedList';
import { usePaging } from '#/components/requests/usePaging';
import { useProgress } from '#/components/requests/useProgress';
import { getMeetRecodeList, type MeetingRecord } from '#/screens/meet/requests/meetings';
import { px } from '#/theme';
import { MeetingCard } from './MeetingCard';
import { useDeeds } from './useDeeds';

/** One tab of the list; `type` is what `getMeetRecodeList` calls `status`. */
export function MeetingItem({ type }: { type: number }) {
  const list = usePaging(
    getMeetRecodeList,
    ({ pageSize, cursor = '-1' }) => [{ status: type, pageToken: cursor, perPage: pageSize }],
    { pageSize: 3, isReadAtOnce: true },
  );
  useProgress(list.data.some(isBeingWritten), list.refresh);
  const offerDeeds = useDeeds();
  return (
    <PagedList
      request={list}
      keyExtractor={({ meetingId }) => String(meetingId)}
      renderItem={({ item }) => <MeetingCard meeting={item} onMore={offerDeeds} />}
      emptyDataText="暂时没有相关数据"
      contentContainerStyle={{ flexGrow: 1, padding: px(12) }}
    />
  );
}

/** The platform makes its minutes. */
const isBeingWritten = ({ status }: MeetingRecord) => status === 4;
