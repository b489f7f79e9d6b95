import { useState } from 'react';
import { useSender } from '#/components/requests/useSender';
import { useAlbumRefresh } from '#/screens/growthArchives/refreshAlbum';
import { archiveStatus } from '#/screens/growthArchives/requests/archives';
import type { Id } from '#/services/serviceAddresses';
import { usePolling } from './usePolling';

/** Follows the platform while it lays the album out after a change; `layouts` counts those that are done. */
export function useLayouts(archivesId: Id) {
  const { send } = useSender();
  const [layouts, setLayouts] = useState(0);
  const status = usePolling({
    ask: () => send(() => archiveStatus({ archivesId })),
    pause: 1000,
    hear(answer) {
      if (answer === 2) setLayouts((before) => before + 1);
      return answer === 1;
    },
  });
  useAlbumRefresh(status.start);
  return { isLayingOut: status.goesOn, layouts };
}
