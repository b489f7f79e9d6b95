import { type ReactElement, useCallback } from 'react';
import type { Pages } from '#/components/requests/usePaging';
import { cardHeight } from '#/screens/discover/feed/card';
import { MasonryItem } from '#/screens/discover/feed/MasonryItem';
import { MasonryList } from '#/screens/discover/feed/MasonryList';
import type { ContentItem } from '#/screens/discover/requests';

type Props = { request: Pages<ContentItem>; keyword?: string; empty: ReactElement };

/** Contents of all columns. */
export function ContentList({ request, keyword, empty }: Props) {
  const renderItem = useCallback((item: ContentItem) => <MasonryItem item={item} keyword={keyword} />, [keyword]);
  return (
    <MasonryList
      request={request}
      items={request.data}
      keyOf={({ contentId }) => String(contentId)}
      heightOf={cardHeight}
      renderItem={renderItem}
      empty={empty}
    />
  );
}
