import { useRef, useState } from 'react';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { usePolling } from '#/components/requests/usePolling';
import { useSender } from '#/components/requests/useSender';
import { archiveStatus } from '#/screens/growthArchives/requests/archives';
import { countChanges } from '#/services/requestClient';
import type { Id } from '#/services/serviceAddresses';

/** Polls the platform while it lays out the album after a change. `layoutCount` counts the finished layouts. */
export function useLayouts(archivesId: Id) {
  const { send } = useSender();
  const [layoutCount, setLayoutCount] = useState(0);
  const status = usePolling({
    ask: () => send(() => archiveStatus({ archivesId })),
    pause: 1000,
    onAnswer(answer) {
      if (answer === 2) setLayoutCount((before) => before + 1);
      return answer === 1;
    },
  });
  const changes = useRef(countChanges());
  useOnReturn(() => {
    if (countChanges() > changes.current) status.start(); // one of the changes may concern this album
    changes.current = countChanges();
  });
  return { isLayingOut: status.isAtWork, layoutCount };
}
