import { type ComponentProps, memo } from 'react';
import { useStore } from 'zustand';
import type { Id } from '#/services/serviceAddresses';
import { CheckRow } from './CheckRow';
import { type TickStore, toggled } from './ticks';

type Props = Omit<ComponentProps<typeof CheckRow>, 'isChecked' | 'onPress'> & {
  id: Id;
  ticks: TickStore;
  /** Only one row can be ticked. */
  alone?: boolean;
};

/** A row to tick a person. A tick re-renders only this row, even in a list of thousands. */
export const TickRow = memo(function TickRow({ id, ticks, alone, ...row }: Props) {
  const isChecked = useStore(ticks, ({ ids }) => ids.has(id));
  const toggle = () => ticks.setState(({ ids }) => ({ ids: alone ? new Set([id]) : toggled(ids, [id]) }));
  return <CheckRow {...row} isChecked={isChecked} onPress={toggle} />;
});
