import { useRef, useState } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { DOUBLE_TAP, lastPress, type Press } from '#/kit';

type Turn = {
  /** What has begun it. */
  press: Press;
  /** In ms. */
  begunAt: number;
  uncover?: () => void;
  /** Its outcome can be seen: it only takes further taps of its press. */
  isOver?: boolean;
};

/** One turn at a time: from a tap until its outcome can be seen, further taps begin nothing. */
export function useTurn<Args extends unknown[]>() {
  const page = usePage();
  const [wanted, setWanted] = useState<Args>();
  const [isBusy, setIsBusy] = useState(false);
  // A second tap can come before the first has drawn: the state alone would let it pass.
  const turn = useRef<Turn>(undefined);
  return {
    isBusy,
    /** What the turn was begun with, until the page shows its outcome. */
    wanted,
    /** Returns whether it has begun. */
    begin(args: Args) {
      const press = lastPress();
      if (turn.current && takes(turn.current, press)) return false;
      turn.current = { press, begunAt: performance.now() };
      setWanted(args);
      setIsBusy(true);
      return true;
    },
    /** Keeps the user on the page until `uncover` or the end. */
    cover() {
      if (turn.current) turn.current.uncover = page.cover('正在处理，请稍候');
    },
    uncover: () => turn.current?.uncover?.(),
    /**
     * However fast the platform was, it waits for the second tap of a double tap, which would begin all anew, and for a
     * third one. Another press needn't wait: it begins the next turn. `shown` ends when the page shows the outcome, which
     * may be later.
     */
    async end(shown?: Promise<unknown>) {
      const own = turn.current;
      if (!own) return;
      own.isOver = true;
      for (let rest = restOf(own); rest > 0; rest = restOf(own)) await new Promise((over) => setTimeout(over, rest));
      own.uncover?.();
      const isLast = () => turn.current === own;
      if (isLast()) setIsBusy(false);
      const forget = () => isLast() && setWanted(undefined);
      if (shown) void shown.then(forget);
      else forget();
    },
  };
}

/** A busy phone may hear of the second tap when the turn has ended. */
const takes = (turn: Turn, press: Press) => !turn.isOver || (press === turn.press && restOf(turn) > 0);

/** How long another tap may still belong to the press, in ms. */
const restOf = ({ press, begunAt }: Turn) => Math.max(press.heardAt, begunAt) + DOUBLE_TAP - performance.now();
