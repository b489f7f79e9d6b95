import type { ActionOptions } from '#/components/requests/useAction';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { instPagesToEdit, updateCommonPage } from '#/screens/growthArchives/requests/schoolPages';
import { filledFields } from '#/screens/growthArchives/template/filledFields';
import { useSelectedArchive } from '#/screens/growthArchives/useSelectedArchive';

/** The form for one of the pages that all archives share: its title and, if it has one, its profile. */
export function useCommonPageForm<Page extends { title: string }>(
  type: number,
  empty: Page,
  options: ActionOptions<unknown> & { unsaved: string },
) {
  const { semesterId } = useSelectedArchive();
  return useRecordForm({
    empty,
    record: {
      question: instPagesToEdit,
      args: [{ semesterId }],
      read: (pages) => {
        const { title, profile } = pages.find((page) => page.type === type) ?? {};
        return filledFields({ title, ...profile }, empty);
      },
    },
    save: ({ title, ...profile }) =>
      updateCommonPage({ semesterId, type, title, ...(Object.keys(profile).length > 0 && { profile }) }),
    ...options,
  });
}
