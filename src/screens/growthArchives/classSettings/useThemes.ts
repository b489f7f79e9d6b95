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
  /** The order that the user chose last, shown until the themes have been reloaded. */
  const [sorted, setSorted] = useState<readonly ArchiveTheme[]>();
  const latestOrder = useRef(sorted);

  const sort = (order: readonly ArchiveTheme[]) => {
    latestOrder.current = order;
    setSorted(order);
    void enqueue(async () => {
      toast.hide(); // the message about the previous change would hide the one about this change
      await send(() => subjectSort({ subIds: order.map(({ id }) => id) })).then(
        () => toast.middle('重新排序成功'),
        () => {}, // the request client has shown the error
      );
      if (latestOrder.current !== order) return;
      await themes.reload();
      if (latestOrder.current === order) setSorted(undefined);
    });
  };
  return { themes: { ...themes, data: themes.data && (sorted ?? themes.data) }, sort };
}
