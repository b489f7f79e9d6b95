/*
 * Returns a press handler with two paths. A link of type 4, while coins are off, has its child
 * columns fetched first and then opens as a page of the app; every other entry goes straight to
 * the host's `launch`.
 */
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import type { GirdEntry } from '#/screens/discover/requests';
import { getColumns } from '#/screens/discover/requests';
import { useOpenPage } from '#/screens/discover/useOpenPage';
import { hideTab, launch } from '#/services/host';
import { readLink } from '#/utils/links';

/** Opens the target of a banner or a quick link: a category of the feed, or anything that the host can open. */
export function useOpenLink(coinEnabled: boolean) {
  const openPage = useOpenPage();
  const { fetchAnswer } = useAnswerCache();
  const openCategory = useAction(
    async (link: string) => {
      const { navId = '', navIndex = '0', navTitle } = readLink(link).params;
      const { list } = await fetchAnswer(getColumns, { pid: navId });
      // `opens` takes this result apart again: `link` and the fetched list go to openPage as
      // separate arguments.
      return { link: { navId, navIndex, title: navTitle }, childTabsData: list };
    },
    {
      opens({ link, childTabsData }) {
        openPage('CategoryDetailScreen', link, { childTabsData });
        hideTab(true, true);
      },
    },
  );
  return ({ link, linkType }: GirdEntry) =>
    linkType === 4 && !coinEnabled ? void openCategory.run(link) : void launch(link);
}
