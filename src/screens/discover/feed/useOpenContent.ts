import type { ContentItem } from '#/screens/discover/requests';
import { useOpenPage } from '#/screens/discover/useOpenPage';
import { launch } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';

const filmPage = (contentId: Id) => `app://app/discover/videoPlayerDetail?contentId=${contentId}`;

/** Opens a content: a film on the host's own page, any other one on its detail page. `navName`: the column's title. */
export function useOpenContent(coinEnabled = false, navName?: string) {
  const openPage = useOpenPage(coinEnabled);
  return ({ contentId, contentType }: ContentItem) =>
    contentType === 2 ? launch(filmPage(contentId)) : openPage('InfoDetailScreen', { contentId }, { navName });
}
