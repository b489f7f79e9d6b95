import { useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';
import type { ClassKey } from '#/screens/growthArchives/requests/archives';
import { type ArchiveTheme, subjectList, subjectSort } from '#/screens/growthArchives/requests/themes';
import type { Id } from '#/services/serviceAddresses';
import { createQueue } from '#/utils/createQueue';
import { phoneTime } from '#/utils/platformTime';

/** The themes of a class, which can be put in another order. */
export function useThemes(classKey: ClassKey) {
  const themes = useRequest(subjectList, [classKey]);
  const { send } = useSender();
  const [enqueue] = useState(createQueue);
  /** The ids in the order that the user chose last, while it is being saved. */
  const [chosen, setChosen] = useState<readonly Id[]>();
  /** The ids in the order that was saved last. It is shown until the themes have loaded again. */
  const [saved, setSaved] = useState<{ order: readonly Id[]; at: number }>();

  const sort = (sorted: readonly ArchiveTheme[]) => {
    const order = sorted.map(({ id }) => id);
    setChosen(order);
    void enqueue(async () => {
      toast.hide(); // the message about the previous change would hide the one about this change
      const isSaved = await send(() => subjectSort({ subIds: order })).then(
        () => true,
        () => false, // the request client has shown the error
      );
      if (isSaved) {
        toast.middle('重新排序成功');
        setSaved({ order, at: phoneTime() });
      }
      setChosen((latest) => (latest === order ? undefined : latest));
      await themes.reload();
    });
  };
  const order = chosen ?? (saved && themes.answeredAt <= saved.at ? saved.order : []);
  return { themes: { ...themes, data: themes.data && inOrder(themes.data, order) }, sort };
}

/** Themes that aren't in the order, such as new ones, come last. */
function inOrder(themes: readonly ArchiveTheme[], order: readonly Id[]) {
  const placeOf = ({ id }: ArchiveTheme) => (order.includes(id) ? order.indexOf(id) : order.length);
  return [...themes].sort((a, b) => placeOf(a) - placeOf(b));
}
