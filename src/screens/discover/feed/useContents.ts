import { useMemo } from 'react';
import type { Pages } from '#/components/requests/usePaging';
import type { ContentItem } from '#/screens/discover/requests';
import { withoutRepeats } from '#/utils/withoutRepeats';

/** What a feed has loaded, each content once. */
export const useContents = ({ data }: Pages<ContentItem>) =>
  useMemo(() => withoutRepeats(data, ({ contentId }) => String(contentId)), [data]);
