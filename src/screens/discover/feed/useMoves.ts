import { useState } from 'react';
import { DOUBLE_TAP } from '#/kit';

/** Keeps taps from cards that have just moved under the finger. */
export type Moves = { onMove: () => void; isStill: () => boolean };

/** Remembers when cards have moved by themselves: a tap that follows at once was meant for what lay there before. */
export function useMoves() {
  const [moves] = useState((): Moves => {
    let movedAt = Number.NEGATIVE_INFINITY;
    return {
      onMove() {
        movedAt = performance.now();
      },
      isStill: () => performance.now() - movedAt > DOUBLE_TAP,
    };
  });
  return moves;
}
