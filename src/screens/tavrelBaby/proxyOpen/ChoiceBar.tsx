import { useMemo } from 'react';
import { useStore } from 'zustand';
import { hasAll, type TickStore } from '#/components/choosing/ticks';
import { SelectAllBar } from '#/components/page/SelectAllBar';
import { Button } from '#/kit';
import { platformTime } from '#/utils/platformTime';
import { choicesOf, chosenOf, type Line, type ProxyOpenSelection } from './lines';

type Props = {
  /** The whole class: who was ticked before a search stays chosen. */
  lines: readonly Line[];
  /** What the search has left of it. */
  shown: readonly Line[];
  ticks: TickStore;
  onNext: (chosen: ProxyOpenSelection[]) => void;
};

const nobody: ReadonlySet<string> = new Set();

/** Ticks all who are shown and nobody else, counts who is chosen, and goes on with them. */
export function ChoiceBar({ lines, shown, ticks, onNext }: Props) {
  const { ids } = useStore(ticks);
  const choices = useMemo(() => choicesOf(lines), [lines]);
  // Worked out before the press: there may be thousands.
  const all = useMemo(
    () => ({ ticks: new Set(shown.flatMap((line) => line.ids)), people: [...choicesOf(shown).keys()] }),
    [shown],
  );
  const isAll = hasAll(ids, all.people);
  let count = 0;
  for (const id of ids) if (choices.has(id)) count += 1;
  return (
    <SelectAllBar
      isAll={isAll}
      toggleAll={() => all.ticks.size > 0 && ticks.setState({ ids: isAll ? nobody : all.ticks })}
      count={`已选择 ${count} 人`}
    >
      <Button title="下一步" disabled={count === 0} onPress={() => onNext(chosenOf(choices, ids, platformTime()))} />
    </SelectAllBar>
  );
}
