import { useRef, useState } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { DOUBLE_TAP, lastPress, type Press } from '#/kit';

type Turn = {
  /** The press that started the turn. */
  press: Press;
  /** In ms. */
  begunAt: number;
  uncover?: () => void;
  /** The outcome is visible: from here on, only further taps of the same press are ignored. */
  isOver?: boolean;
};

/** A turn lasts from a tap until its outcome is visible. Further taps do nothing meanwhile. */
export function useTurn<Args extends unknown[]>() {
  const page = usePage();
  const [pendingArgs, setWanted] = useState<Args>();
  const [isBusy, setIsBusy] = useState(false);
  // A ref, because a second tap can come before the first one has re-rendered the component.
  const turn = useRef<Turn>(undefined);
  return {
    isBusy,
    /** The arguments of the last turn, until the page shows its outcome. */
    pendingArgs,
    /** Starts a turn. Returns false if the tap is ignored. */
    begin(args: Args) {
      const press = lastPress();
      if (turn.current && takes(turn.current, press)) return false;
      turn.current = { press, begunAt: performance.now() };
      setWanted(args);
      setIsBusy(true);
      return true;
    },
    /** Blocks the page until `uncover` or `end`. */
    cover() {
      if (turn.current) turn.current.uncover = page.cover('正在处理，请稍候');
    },
    uncover: () => turn.current?.uncover?.(),
    /**
     * Ends the turn, but not before the time for a double tap is over: its second tap, or a third one, would do everything
     * again. Another press needn't wait: it starts the next turn. `shown` resolves when the page shows the outcome, which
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

/** Whether the turn ignores a press. On a busy phone, a second tap may arrive when the outcome is already visible. */
const takes = (turn: Turn, press: Press) => !turn.isOver || (press === turn.press && restOf(turn) > 0);

/** How long a further tap still counts as the same press, in ms. */
const restOf = ({ press, begunAt }: Turn) => Math.max(press.lastTapAt, begunAt) + DOUBLE_TAP - performance.now();
