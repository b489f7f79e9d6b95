import { useState } from 'react';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';

export type SelectedArchive = ReturnType<typeof useSelectedArchive>;

/**
 * The semester, class and archive that a screen was opened for. The host may open a root view above, which replaces them in the
 * store. When the user comes back, they are restored for the screens that this screen opens. Call it in the screen itself: a
 * part that mounts later may read the values of the root view above.
 */
export function useSelectedArchive() {
  const [selected] = useState(() => {
    const { semesterId, semesterName, deptId, deptName, currentArchivesId } = useGrowthArchivesStore.getState();
    return { semesterId, semesterName, deptId, deptName, currentArchivesId };
  });
  useOnReturn(() => useGrowthArchivesStore.setState(selected));
  return selected;
}
