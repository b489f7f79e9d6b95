import { useEffect, useEffectEvent } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { useRequest } from '#/components/requests/useRequest';
import { studentArchivesList } from '#/screens/growthArchives/requests/archives';
import type { Id } from '#/services/serviceAddresses';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { useSemesters } from './useSemesters';

/** What the lists of a class's archives are opened with. */
export type ClassParams = { schDeptId: Id; className: string };

/** The archives of a class in the semester to show; the class that is held where none is named. */
export function useClassArchives({ schDeptId = '', className = '' }: Partial<ClassParams> = {}) {
  const semesters = useSemesters();
  const { semesterId = '' } = semesters.semester ?? {};
  const heldId = useGrowthArchivesStore((held) => held.deptId);
  const classId = schDeptId || heldId;

  // What is opened from here works on the held class: another page may have changed it meanwhile.
  const hold = useEffectEvent(() => {
    if (schDeptId) useGrowthArchivesStore.getState().setDeptId({ id: schDeptId, name: className });
  });
  useEffect(() => hold(), []);
  useReturn(hold);

  const when = semesterId !== '' && classId !== '';
  const archives = useRequest(studentArchivesList, [{ semesterId, schDeptId: classId }], { when });
  return { semesters, classId, archives };
}
