import { type ReactElement, useCallback } from 'react';
import type { Pages } from '#/components/requests/usePaging';
import { cardHeight } from '#/screens/discover/feed/card';
import { MasonryItem } from '#/screens/discover/feed/MasonryItem';
import { MasonryList } from '#/screens/discover/feed/MasonryList';
import { useContents } from '#/screens/discover/feed/useContents';
import type { ContentItem } from '#/screens/discover/requests';

type Props = { request: Pages<ContentItem>; keyword?: string; empty: ReactElement };

/** Contents of any column, such as search results. */
export function ContentList({ request, keyword, empty }: Props) {
  const items = useContents(request);
  const renderItem = useCallback((item: ContentItem) => <MasonryItem item={item} keyword={keyword} />, [keyword]);
  return (
    <MasonryList
      request={request}
      items={items}
      keyOf={({ contentId }) => String(contentId)}
      heightOf={cardHeight}
      renderItem={renderItem}
      empty={empty}
    />
  );
}
