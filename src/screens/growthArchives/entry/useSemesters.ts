import { useEffect } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { semesterList } from '#/screens/growthArchives/requests/archives';
import { useTime } from '#/services/useTime';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import { semesterToShow } from './semesterToShow';

/** The school's semesters, and the one to show. The store keeps it for the screens that are opened next. */
export function useSemesters() {
  const request = useRequest(semesterList, []);
  const storedId = useGrowthArchivesStore((stored) => stored.semesterId);
  const chosenId = useGrowthArchivesStore((stored) => (stored.isSemesterChosen ? stored.semesterId : ''));
  const shownId = useTime((now) => semesterToShow(request.data ?? [], chosenId, now)?.semesterId ?? '');
  const semester = request.data?.find(({ semesterId }) => semesterId === shownId);
  useEffect(() => {
    if (semester && semester.semesterId !== storedId) useGrowthArchivesStore.getState().setSemesterId(semester);
  }, [semester, storedId]);
  return { request, semester };
}
