import { createStore, type StoreApi } from 'zustand';
import type { Id } from '#/services/serviceAddresses';

/** Which people are ticked, in the order of the ticks. */
export type Ticks = ReadonlySet<Id>;

/** Each row subscribes to this store, so that a tick re-renders only its own row. */
export type TickStore = StoreApi<{ ids: Ticks }>;

export const createTicks = (ids: readonly Id[] = []): TickStore => createStore(() => ({ ids: new Set(ids) }));

export const hasAll = (ticks: Ticks, ids: readonly Id[]) => ids.length > 0 && ids.every((id) => ticks.has(id));

/**
 * The people in `requested` who are still ticked: if somebody has left the school while a question was open, the action is
 * done for the others. If nobody remains, returns everyone in `requested`, so that the platform says why it refuses.
 */
export function stillTicked(ticks: TickStore, requested: readonly Id[]) {
  const { ids } = ticks.getState();
  const remaining = requested.filter((id) => ids.has(id));
  return remaining.length > 0 ? remaining : [...requested];
}

/** Removes the ticks of people to whom the action no longer applies. */
export function dropTicks(ticks: TickStore, removedIds: readonly Id[]) {
  const { ids } = ticks.getState();
  const removed = new Set(removedIds);
  const rest = [...ids].filter((id) => !removed.has(id));
  if (rest.length < ids.size) ticks.setState({ ids: new Set(rest) });
}

/** Removes the ticks of people who aren't in `listed` any more. */
export function untickMissing(ticks: TickStore, listed: readonly Id[]) {
  const listedIds = new Set(listed);
  dropTicks(
    ticks,
    [...ticks.getState().ids].filter((id) => !listedIds.has(id)),
  );
}

/** Toggles one person or a whole class. If all of them are ticked, removes their ticks; otherwise ticks them all. */
export function toggled(ticks: Ticks, ids: readonly Id[]): Ticks {
  const next = new Set(ticks);
  const isTicked = hasAll(ticks, ids);
  for (const id of ids) {
    if (isTicked) next.delete(id);
    else next.add(id);
  }
  return next;
}
