import { useRef, useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';
import type { ClassKey } from '#/screens/growthArchives/requests/archives';
import { type ArchiveTheme, subjectList, subjectSort } from '#/screens/growthArchives/requests/themes';
import { createQueue } from '#/utils/createQueue';

/** The themes of a class, which can be put in another order. */
export function useThemes(classKey: ClassKey) {
  const themes = useRequest(subjectList, [classKey]);
  const { send } = useSender();
  const [enqueue] = useState(createQueue);
  /** The order that the user chose last. It is shown in place of the loaded themes `replaced`, until newer ones have loaded. */
  const [sorted, setSorted] = useState<{ order: readonly ArchiveTheme[]; replaced: typeof themes.data }>();
  const latestOrder = useRef<readonly ArchiveTheme[]>(undefined);

  const sort = (order: readonly ArchiveTheme[]) => {
    latestOrder.current = order;
    setSorted({ order, replaced: themes.data });
    void enqueue(async () => {
      toast.hide(); // the message about the previous change would hide the one about this change
      const isSaved = await send(() => subjectSort({ subIds: order.map(({ id }) => id) })).then(
        () => true,
        () => false, // the request client has shown the error
      );
      if (isSaved) toast.middle('重新排序成功');
      if (latestOrder.current !== order) return;
      await themes.reload();
      if (!isSaved && latestOrder.current === order) setSorted(undefined);
    });
  };
  const data = themes.data && themes.data === sorted?.replaced ? sorted.order : themes.data;
  return { themes: { ...themes, data }, sort };
}
