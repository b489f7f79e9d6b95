import { useRef, useState } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { DOUBLE_TAP } from '#/kit';

/** One turn at a time: from a tap until its outcome can be seen, further taps begin nothing. */
export function useTurn<Args extends unknown[]>() {
  const page = usePage();
  const [wanted, setWanted] = useState<Args>();
  // A second tap can come before the first has drawn: the state alone would let it pass.
  const turn = useRef<{ doubleTap: Promise<void>; uncover?: () => void }>(undefined);
  const uncover = () => turn.current?.uncover?.();
  return {
    /** What the turn was begun with; nothing between two turns. */
    wanted,
    /** Returns whether it has begun. */
    begin(args: Args) {
      if (turn.current) return false;
      turn.current = { doubleTap: new Promise((over) => setTimeout(over, DOUBLE_TAP)) };
      setWanted(args);
      return true;
    },
    /** Keeps the user on the page until `uncover` or the end. */
    cover() {
      if (turn.current) turn.current.uncover = page.cover('正在处理，请稍候');
    },
    uncover,
    /** However fast the platform was, it waits for the second tap of a double tap, which would begin all anew. */
    async end() {
      await turn.current?.doubleTap;
      uncover();
      turn.current = undefined;
      setWanted(undefined);
    },
  };
}
