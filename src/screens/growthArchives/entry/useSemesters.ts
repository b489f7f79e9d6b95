import { useEffect } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { semesterList } from '#/screens/growthArchives/requests/archives';
import { platformTime } from '#/services/platformTime';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { semesterToShow } from './semesterToShow';

/** The school's semesters, and the one to show: it's held for all screens from here on. */
export function useSemesters() {
  const request = useRequest(semesterList, []);
  const heldId = useGrowthArchivesStore((held) => held.semesterId);
  const semester = semesterToShow(request.data ?? [], heldId, platformTime());
  useEffect(() => {
    if (semester && semester.semesterId !== heldId) useGrowthArchivesStore.getState().setSemesterId(semester);
  }, [semester, heldId]);
  return { request, semester };
}
