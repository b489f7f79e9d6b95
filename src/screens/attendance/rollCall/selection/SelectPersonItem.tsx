import { memo } from 'react';
import { useStore } from 'zustand';
import { commonImages } from '#/assets/images/common';
import { type TickStore, toggled } from '#/components/school/ticks';
import type { SlotPerson } from '#/screens/attendance/requests/types';
import { CheckRow } from '#/screens/common/picker/CheckRow';

type Props = { item: SlotPerson; ticks: TickStore };

/** A person to be ticked; a tick among thousands draws this row alone. */
export const SelectPersonItem = memo(function SelectPersonItem({ item, ticks }: Props) {
  const id = String(item.userId);
  return (
    <CheckRow
      title={item.name}
      picture={commonImages.babyHeaderIcon}
      avatar={item.avatar}
      isChecked={useStore(ticks, ({ ids }) => ids.has(id))}
      onPress={() => ticks.setState(({ ids }) => ({ ids: toggled(ids, [id]) }))}
    />
  );
});
