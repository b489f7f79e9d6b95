import { type ComponentProps, memo } from 'react';
import { useStore } from 'zustand';
import { type TickStore, toggled } from '#/components/school/ticks';
import type { Id } from '#/services/serviceAddresses';
import { CheckRow } from './CheckRow';

type Props = Omit<ComponentProps<typeof CheckRow>, 'isChecked' | 'onPress'> & { id: Id; ticks: TickStore };

/** A person to be ticked: among thousands, a tick draws this row alone. */
export const TickRow = memo(function TickRow({ id, ticks, ...row }: Props) {
  const isChecked = useStore(ticks, ({ ids }) => ids.has(id));
  const toggle = () => ticks.setState(({ ids }) => ({ ids: toggled(ids, [id]) }));
  return <CheckRow {...row} isChecked={isChecked} onPress={toggle} />;
});
