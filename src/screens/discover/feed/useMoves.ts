import { useState } from 'react';
import { DOUBLE_TAP } from '#/kit';

/** Blocks taps on cards that have just moved under the finger. */
export type Moves = { onMove: () => void; canPress: () => boolean };

/** Remembers when cards last moved by themselves: a tap right after that was meant for what was there before. */
export function useMoves() {
  const [moves] = useState((): Moves => {
    let movedAt = Number.NEGATIVE_INFINITY;
    return {
      onMove() {
        movedAt = performance.now();
      },
      canPress: () => performance.now() - movedAt > DOUBLE_TAP,
    };
  });
  return moves;
}
