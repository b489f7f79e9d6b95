import { useCallback, useState } from 'react';

/**
 * Which rows of a list are ticked, by their ids and in the order of the ticks. A row that is no longer loaded loses its
 * tick: nobody decides on what they don't see.
 */
export function useSelection<Id>(loaded: readonly Id[]) {
  const [chosen, setChosen] = useState<readonly Id[]>([]);
  const listed = new Set(loaded);
  const remaining = chosen.filter((id) => listed.has(id));
  if (remaining.length < chosen.length) setChosen(remaining);

  const isAll = listed.size > 0 && remaining.length === listed.size;
  return {
    chosen: remaining,
    isAll,
    toggle: useCallback(
      (id: Id) => setChosen((before) => (before.includes(id) ? before.filter((one) => one !== id) : [...before, id])),
      [],
    ),
    toggleAll: () => setChosen(isAll ? [] : [...listed]),
    clear: useCallback(() => setChosen([]), []),
  };
}
