import { useStore } from 'zustand';
import { type ClassRow, headCount } from '#/components/school/useGradeClasses';
import type { Id } from '#/services/serviceAddresses';
import { GroupCheckRow } from './GroupCheckRow';
import { hasAll, type TickStore } from './ticks';

type Props = {
  row: ClassRow;
  /** Its children, once they are known. */
  students: readonly Id[];
  isOpen: boolean;
  ticks: TickStore;
  onTick: (row: ClassRow) => void;
  onOpen: (row: ClassRow) => void;
};

/** A class: its box ticks all of its children, the rest of the row shows them. */
export function TickClassRow({ row, students, isOpen, ticks, onTick, onOpen }: Props) {
  const isChecked = useStore(ticks, ({ ids }) => hasAll(ids, students));
  const count = headCount(row);
  return (
    <GroupCheckRow
      title={row.className}
      count={count}
      isChecked={isChecked}
      isOpen={isOpen}
      isDisabled={count === 0}
      onTick={() => onTick(row)}
      onToggle={() => onOpen(row)}
    />
  );
}
