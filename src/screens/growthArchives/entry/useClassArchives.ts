import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { useOnReturn } from '#/components/navigation/useOnReturn';
import { useRequest } from '#/components/requests/useRequest';
import { useClassName } from '#/components/school/useName';
import { type StudentArchive, studentArchivesList } from '#/screens/growthArchives/requests/archives';
import type { Id } from '#/services/serviceAddresses';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { useSemesters } from './useSemesters';

/** The params of the screens that list a class's archives. */
export type ClassParams = { schDeptId: Id; className: string };

/** The archives of a class in the selected semester. Without `schDeptId` it is the class in the store. */
export function useClassArchives({ schDeptId = '', className: passedName }: Partial<ClassParams> = {}) {
  const navigation = useNavigation<Navigation<'GrowthArchivesStack'>>();
  const semesters = useSemesters();
  const { semesterId = '' } = semesters.semester ?? {};
  const storedClassId = useGrowthArchivesStore((stored) => stored.deptId);
  const classId = schDeptId || storedClassId;
  const className = useClassName(schDeptId, passedName);

  // The screens opened from here read the class from the store. Another page may have changed it there.
  const storeClass = useEffectEvent(() => {
    if (schDeptId) useGrowthArchivesStore.getState().setDeptId({ id: schDeptId, name: className ?? '' });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the name may load later
  useEffect(() => storeClass(), [className]);
  useOnReturn(storeClass);

  const when = semesterId !== '' && classId !== '';
  const archives = useRequest(studentArchivesList, [{ semesterId, schDeptId: classId }], { when });
  const openAlbum = ({ archivesId, studentName: name }: StudentArchive) => {
    useGrowthArchivesStore.getState().setCurrentArchivesId(archivesId);
    navigation.navigate('AlbumScreen', { archivesId, name });
  };

  return {
    semesters,
    classId,
    className,
    archives,
    /** If the class has no children, the platform may send no list. */
    rows: archives.data?.studentArchives ?? [],
    lowestPage: archives.data?.lowestPage ?? 36,
    openAlbum,
  };
}
