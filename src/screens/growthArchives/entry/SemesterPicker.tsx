import { growthArchivesImages } from '#/assets/images/growthArchives';
import { mapped } from '#/components/requests/useRequest';
import { TermPicker } from '#/components/school/TermPicker';
import { useGrowthArchivesStore } from '#/store/useGrowthArchivesStore';
import type { useSemesters } from './useSemesters';

/** Shows the selected semester. A tap lets the user choose another one. */
export const SemesterPicker = ({ request, semester }: ReturnType<typeof useSemesters>) => (
  <TermPicker
    terms={mapped(request, (all) => all.map(({ semesterId: value, semesterName: label }) => ({ value, label })))}
    value={semester?.semesterId ?? ''}
    name={semester?.semesterName ?? '选择学期'}
    onChoose={({ value: semesterId, label: semesterName }) =>
      useGrowthArchivesStore.getState().setSemesterId({ semesterId, semesterName }, true)
    }
    arrow={growthArchivesImages.DownPull}
  />
);
