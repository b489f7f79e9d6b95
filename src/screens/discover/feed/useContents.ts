import { useMemo } from 'react';
import type { Pages } from '#/components/requests/usePaging';
import type { ContentItem } from '#/screens/discover/requests';

/**
 * The loaded contents of a feed, without repeats. A content that comes again on the next page is still the same object: otherwise
 * the ads around it would load again.
 */
export const useContents = ({ data }: Pages<ContentItem>) =>
  useMemo(() => {
    const contents = new Map<string, ContentItem>();
    for (const content of data) {
      const id = String(content.contentId);
      if (!contents.has(id)) contents.set(id, content);
    }
    return [...contents.values()];
  }, [data]);
