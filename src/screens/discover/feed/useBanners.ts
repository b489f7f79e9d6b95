import { useRequest } from '#/components/requests/useRequest';
import { getGirds } from '#/screens/discover/requests';
import type { Id } from '#/services/serviceAddresses';

/** The banners and quick links of a column; 0 is the recommended one. Like the cards, they don't reload by themselves. */
export function useBanners(navId: Id) {
  const column = { position: Number(navId) === 0 ? 1 : 4, navId };
  const banners = useRequest(getGirds, [{ ...column, girdType: 2 }], { hold: 'feed' });
  const links = useRequest(getGirds, [{ ...column, girdType: 1 }], { hold: 'feed' });
  return {
    banners: banners.data ?? [],
    links: links.data ?? [],
    /** The cards wait for them. */
    requests: [banners, links],
    reload() {
      void banners.reload();
      void links.reload();
    },
  };
}
