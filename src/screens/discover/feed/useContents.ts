import { useMemo } from 'react';
import type { Pages } from '#/components/requests/usePaging';
import type { ContentItem } from '#/screens/discover/requests';
import { withoutRepeats } from '#/utils/withoutRepeats';

/** The loaded contents of a feed, without repeats. */
export const useContents = ({ data }: Pages<ContentItem>) =>
  useMemo(() => withoutRepeats(data, ({ contentId }) => String(contentId)), [data]);
