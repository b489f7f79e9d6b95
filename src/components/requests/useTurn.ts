import { useRef, useState } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { DOUBLE_TAP, lastPress } from '#/kit';

type Turn = {
  /** What has begun it. */
  press: object;
  doubleTap: Promise<void>;
  uncover?: () => void;
  /** Its outcome can be seen: it only waits for the second tap. */
  isOver?: boolean;
};

/** One turn at a time: from a tap until its outcome can be seen, further taps begin nothing. */
export function useTurn<Args extends unknown[]>() {
  const page = usePage();
  const [wanted, setWanted] = useState<Args>();
  // A second tap can come before the first has drawn: the state alone would let it pass.
  const turn = useRef<Turn>(undefined);
  return {
    /** What the turn was begun with; nothing between two turns. */
    wanted,
    /** Returns whether it has begun. */
    begin(args: Args) {
      const press = lastPress();
      const before = turn.current;
      if (before && !(before.isOver && before.press !== press)) return false;
      turn.current = { press, doubleTap: new Promise((over) => setTimeout(over, DOUBLE_TAP)) };
      setWanted(args);
      return true;
    },
    /** Keeps the user on the page until `uncover` or the end. */
    cover() {
      if (turn.current) turn.current.uncover = page.cover('正在处理，请稍候');
    },
    uncover: () => turn.current?.uncover?.(),
    /**
     * However fast the platform was, it waits for the second tap of a double tap, which would begin all anew. Another press
     * needn't wait: it begins the next turn.
     */
    async end() {
      const own = turn.current;
      if (!own) return;
      own.isOver = true;
      await own.doubleTap;
      own.uncover?.();
      if (turn.current !== own) return;
      turn.current = undefined;
      setWanted(undefined);
    },
  };
}
