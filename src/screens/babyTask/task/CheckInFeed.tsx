import { type ReactElement, useCallback } from 'react';
import { useFadingHeader } from '#/components/navigation/useFadingHeader';
import { PagedList } from '#/components/requests/PagedList';
import type { Pages } from '#/components/requests/usePaging';
import { TaskItem } from '#/screens/babyTask/checkIn/TaskItem';
import type { ClockinRecord } from '#/screens/babyTask/requests/checkIns';
import { px } from '#/theme';

type Props = {
  request: Pages<ClockinRecord>;
  /** The task's `type`. */
  type: number;
  /** Begins under the screen's header, and scrolls with the check-ins. */
  head: ReactElement;
};

/** The check-ins to one task, below its description. */
export function CheckInFeed({ request, type, head }: Props) {
  const renderItem = useCallback(({ item }: { item: ClockinRecord }) => <TaskItem {...item} type={type} />, [type]);
  return (
    <PagedList
      request={request}
      keyExtractor={({ clockinId }) => String(clockinId)}
      renderItem={renderItem}
      _ListHeaderComponent={head}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: px(16) }}
      onScroll={useFadingHeader()}
      scrollEventThrottle={16}
      // Check-ins with pictures are tall and expensive to render.
      initialNumToRender={4}
      maxToRenderPerBatch={2}
    />
  );
}
