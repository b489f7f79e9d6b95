import { useState } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';

export type OpenedFor = ReturnType<typeof useOpenedFor>;

/**
 * The semester, the class and the archive that a screen was opened for. The host may open others above it: on the way
 * back they are held again, for the screens that this one opens. Ask in the screen itself: a part that is drawn later may
 * find what is above.
 */
export function useOpenedFor() {
  const [held] = useState(() => {
    const { semesterId, semesterName, deptId, deptName, currentArchivesId } = useGrowthArchivesStore.getState();
    return { semesterId, semesterName, deptId, deptName, currentArchivesId };
  });
  useReturn(() => useGrowthArchivesStore.setState(held));
  return held;
}
