/*
 * Shows the meetings of one tab page by page and can request the first page ahead of time.
 * `pagesOf` turns a page into the arguments of `getMeetRecodeList`, both for the prefetch and for
 * the list, and `useRecordActions` supplies the menu of the cards.
 */
import { PagedList } from '#/components/requests/PagedList';
import { prefetchPaging, usePaging } from '#/components/requests/usePaging';
import { useProgress } from '#/components/requests/useProgress';
import { getMeetRecodeList, type MeetingQuery } from '#/screens/meet/requests/meetings';
import type { Page } from '#/services/question';
import { px } from '#/theme';
import { MeetingCard } from './MeetingCard';
import { isCreatingMinutes } from './statusInfo';
import { useRecordActions } from './useRecordActions';

/**
 * Shared by `prefetchMeetings` and the list, so that both ask for the same first page.
 */
const PAGE_SIZE = 3;

/**
 * Without a cursor the token is '-1', which asks for the first page: `pagesOf(0)` then gives
 * status 0, pageToken '-1', perPage 3.
 */
const pagesOf =
  (status: number) =>
  ({ pageSize, cursor = '-1' }: Page): [MeetingQuery] => [{ status, pageToken: cursor, perPage: pageSize }];

/** Sends the request of the first tab while the screen is still loading. */
export const prefetchMeetings = () => prefetchPaging(getMeetRecodeList, pagesOf(0), PAGE_SIZE);

/** One tab of the list; `type` is what `getMeetRecodeList` calls `status`. */
export function MeetingItem({ type }: { type: number }) {
  const list = usePaging(getMeetRecodeList, pagesOf(type), { pageSize: PAGE_SIZE, reloadsInOneRequest: true });
  // The first argument is true while a loaded meeting has status 4, which means that its minutes
  // are still being created.
  useProgress(list.data.some(isCreatingMinutes), list.refresh);
  const showActions = useRecordActions();
  return (
    <PagedList
      request={list}
      keyExtractor={({ meetingId }) => String(meetingId)}
      renderItem={({ item }) => <MeetingCard meeting={item} onMore={showActions} />}
      emptyDataText="暂时没有相关数据"
      contentContainerStyle={{ flexGrow: 1, padding: px(12) }}
    />
  );
}
