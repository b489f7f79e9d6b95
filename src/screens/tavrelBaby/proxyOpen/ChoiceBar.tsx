import { useMemo } from 'react';
import { useStore } from 'zustand';
import { hasAll, type TickStore } from '#/components/choosing/ticks';
import { SelectAllBar } from '#/components/page/SelectAllBar';
import { Button } from '#/kit';
import { platformTime } from '#/utils/platformTime';
import { choicesOf, chosenOf, type Line, type ProxyOpenSelection } from './lines';

type Props = {
  /** All lines of the class: people who were ticked before a search stay chosen. */
  lines: readonly Line[];
  /** The lines that match the search. */
  shown: readonly Line[];
  ticks: TickStore;
  onNext: (chosen: ProxyOpenSelection[]) => void;
};

const nobody: ReadonlySet<string> = new Set();

/** Ticks exactly the people who are shown, counts the chosen ones, and has the button for the next step. */
export function ChoiceBar({ lines, shown, ticks, onNext }: Props) {
  const { ids } = useStore(ticks);
  const choices = useMemo(() => choicesOf(lines), [lines]);
  // Computed before the press, since there may be thousands of people.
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
