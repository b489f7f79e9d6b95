import { PagedList } from '#/components/requests/PagedList';
import type { Pages } from '#/components/requests/usePaging';
import type { ApplicationRow } from '#/screens/attendance/requests/applications';
import { px } from '#/theme';
import { RenderRow } from './RenderRow';

/** Leaves and fill-cards in one list. A leave and a fill-card can have the same id, so the key contains the kind. */
export const ApplicationList = ({ request, isCopies }: { request: Pages<ApplicationRow>; isCopies?: boolean }) => (
  <PagedList
    request={request}
    keyExtractor={({ listType, id }) => `${listType}-${id}`}
    renderItem={({ item }) => <RenderRow rowData={item} isCopy={isCopies} />}
    emptyDataText="暂时没有相关数据"
    contentContainerStyle={{ flexGrow: 1, padding: px(12) }}
  />
);
