import type { ActionOptions } from '#/components/requests/useAction';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { instPagesToEdit, updateCommonPage } from '#/screens/growthArchives/requests/schoolPages';
import { written } from '#/screens/growthArchives/template/written';
import { useOpenedFor } from '#/screens/growthArchives/useOpenedFor';

/** The form for one of the pages that all archives share: its title and, if it has one, its profile. */
export function useCommonPageForm<Page extends { title: string }>(
  type: number,
  empty: Page,
  course: ActionOptions<unknown>,
) {
  const { semesterId } = useOpenedFor();
  return useRecordForm({
    empty,
    record: {
      question: instPagesToEdit,
      args: [{ semesterId }],
      read: (pages) => {
        const { title, profile } = pages.find((page) => page.type === type) ?? {};
        return written({ title, ...profile }, empty);
      },
    },
    save: ({ title, ...profile }) =>
      updateCommonPage({ semesterId, type, title, ...(Object.keys(profile).length > 0 && { profile }) }),
    ...course,
  });
}
