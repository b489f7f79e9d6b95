/**
 * Random numbers that are the same after every start, so that a school always looks alike. They depend only on the arguments,
 * `randomFrom('entrust', student.id)`: other records and earlier calls change nothing.
 */
export function randomFrom(...keys: (string | number)[]) {
  let state = 0;
  for (const character of keys.join()) state = Math.imul(state ^ character.charCodeAt(0), 0x01000193) + 1;
  // mulberry32
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const below = (limit: number) => Math.floor(next() * limit);
  return {
    below,
    between: (low: number, high: number) => low + below(high - low + 1),
    chance: (probability: number) => next() < probability,
    pick: <T>(list: readonly T[]) => list[below(list.length)] as T,
  };
}

export type Random = ReturnType<typeof randomFrom>;
