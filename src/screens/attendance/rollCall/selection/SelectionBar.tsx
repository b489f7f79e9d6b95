import { useStore } from 'zustand';
import { hasAll, type TickStore } from '#/components/choosing/ticks';
import { SelectAllBar } from '#/components/page/SelectAllBar';
import { Button, toast } from '#/kit';
import type { SlotPerson } from '#/screens/attendance/requests/types';

type Props = {
  /** The people who are shown. */
  people: readonly SlotPerson[];
  ticks: TickStore;
  /** Called with the ids of all ticked people. Without it, the button is disabled as soon as somebody is ticked. */
  onNext?: (userIds: string[]) => void;
};

/** Ticks all people who are shown, counts the ticks, and has the button for the next step. */
export function SelectionBar({ people, ticks, onNext }: Props) {
  const { ids } = useStore(ticks);
  const shown = people.map(({ userId }) => String(userId));
  const isAll = hasAll(ids, shown);
  const goToNextStep = () => (ids.size > 0 ? onNext?.([...ids].map(String)) : toast.bottom('选择人数不能为空！'));
  return (
    <SelectAllBar
      isAll={isAll}
      toggleAll={() => ticks.setState({ ids: new Set(isAll ? [] : shown) })}
      count={`已选${ids.size}人`}
    >
      <Button title="下一步" disabled={ids.size > 0 && !onNext} onPress={goToNextStep} />
    </SelectAllBar>
  );
}
