import { useState } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';

/**
 * The archive that was open when the screen came, for it and for the screens that it opens: another root view may have
 * opened another child's since.
 */
export function useOpenArchive() {
  const [archivesId] = useState(() => useGrowthArchivesStore.getState().currentArchivesId);
  useReturn(() => useGrowthArchivesStore.getState().setCurrentArchivesId(archivesId));
  return archivesId;
}
