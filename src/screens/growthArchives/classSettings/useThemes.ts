import { useRef, useState } from 'react';
import { useReturn } from '#/components/navigation/useReturn';
import { useRequest } from '#/components/requests/useRequest';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';
import type { OfClass } from '#/screens/growthArchives/requests/archives';
import { type ArchiveTheme, subjectList, subjectSort } from '#/screens/growthArchives/requests/themes';
import { createLine } from '#/utils/createLine';

/** The themes of a class, which can be put in another order. */
export function useThemes(ofClass: OfClass) {
  const themes = useRequest(subjectList, [ofClass]);
  useReturn(themes.reload);
  const { send } = useSender();
  const [inTurn] = useState(createLine);
  /** What the user has sorted last, while that is on its way, and the order that the platform has until then. */
  const newest = useRef<ArchiveTheme[]>(undefined);
  const stored = useRef<ArchiveTheme[]>([]);

  /** Shows the new order at once. When it can't be stored it is taken back, unless the user has sorted on from it. */
  const sort = (sorted: ArchiveTheme[]) => {
    if (!newest.current) stored.current = themes.data ?? [];
    newest.current = sorted;
    themes.correct(() => sorted);
    void inTurn(async () => {
      toast.hide(); // what was said of the order before would keep the outcome of this one from being seen
      try {
        await send(() => subjectSort({ subIds: sorted.map(({ id }) => id) }));
        stored.current = sorted;
        toast.middle('重新排序成功');
      } catch {
        // The request client has said why.
        if (newest.current === sorted) {
          themes.correct(() => stored.current);
          void themes.reload(); // it may have been refused because others have changed the themes
        }
      }
      if (newest.current === sorted) newest.current = undefined;
    });
  };
  return { themes, sort };
}
