import { createStore, type StoreApi } from 'zustand';
import type { Id } from '#/services/serviceAddresses';

/** Which people are ticked, in the order of the ticks. */
export type Ticks = ReadonlySet<Id>;

/** Rows listen to it by themselves, so that a tick among thousands redraws its own row. */
export type TickStore = StoreApi<{ ids: Ticks }>;

export const createTicks = (ids: readonly Id[] = []): TickStore => createStore(() => ({ ids: new Set(ids) }));

export const hasAll = (ticks: Ticks, ids: readonly Id[]) => ids.length > 0 && ids.every((id) => ticks.has(id));

/**
 * Those of the `asked` who are ticked still: who has left while a question stood open keeps the others from nothing. Where
 * nobody is left, the platform has to say why.
 */
export function stillTicked(ticks: TickStore, asked: readonly Id[]) {
  const { ids } = ticks.getState();
  const left = asked.filter((id) => ids.has(id));
  return left.length > 0 ? left : [...asked];
}

/** Takes the ticks of people for whom nothing can be done any more. */
export function dropTicks(ticks: TickStore, gone: readonly Id[]) {
  const { ids } = ticks.getState();
  const left = new Set(gone);
  const rest = [...ids].filter((id) => !left.has(id));
  if (rest.length < ids.size) ticks.setState({ ids: new Set(rest) });
}

/** Who isn't among the `listed` any more has left meanwhile, and takes the tick along. */
export function keepListed(ticks: TickStore, listed: readonly Id[]) {
  const known = new Set(listed);
  dropTicks(
    ticks,
    [...ticks.getState().ids].filter((id) => !known.has(id)),
  );
}

/** One person, or all of a class: they lose their ticks if all have one, else those without get one. */
export function toggled(ticks: Ticks, ids: readonly Id[]): Ticks {
  const next = new Set(ticks);
  const isTicked = hasAll(ticks, ids);
  for (const id of ids) {
    if (isTicked) next.delete(id);
    else next.add(id);
  }
  return next;
}
