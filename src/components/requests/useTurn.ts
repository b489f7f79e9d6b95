import { useRef, useState } from 'react';
import { usePage } from '#/components/navigation/usePage';
import { DOUBLE_TAP, lastPress, type Press } from '#/kit';
import { phoneTime } from '#/utils/platformTime';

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
  const [pendingArgs, setPendingArgs] = useState<Args>();
  // The last change that was saved, and when, by `phoneTime`.
  const [saved, setSaved] = useState<{ args: Args; at: number }>();
  // A ref, because a second tap can come before the first one has re-rendered the component.
  const turn = useRef<Turn>(undefined);
  return {
    isBusy: pendingArgs !== undefined,
    /** The arguments of the running turn. */
    pendingArgs,
    /** The same, or those of the last saved change, if data that was loaded at `answeredAt` doesn't contain it yet. */
    sentArgs: (answeredAt: number) => pendingArgs ?? (saved && answeredAt <= saved.at ? saved.args : undefined),
    /** Whether the latest tap is a further one of the press that has started the turn. */
    isFurtherTap: () => turn.current !== undefined && isFurtherTap(turn.current, lastPress()),
    /** Starts a turn. Returns false if the tap is ignored. */
    begin(args: Args) {
      const press = lastPress();
      if (turn.current && (!turn.current.isOver || isFurtherTap(turn.current, press))) return false;
      turn.current = { press, begunAt: performance.now() };
      setPendingArgs(args);
      return true;
    },
    /** Blocks the page until `uncover` or `end`. */
    cover() {
      if (turn.current) turn.current.uncover = page.cover('正在处理，请稍候');
    },
    uncover: () => turn.current?.uncover?.(),
    /** To be called when the change has been saved, before the page reloads. */
    markSaved: (args: Args) => setSaved({ args, at: phoneTime() }),
    /**
     * Ends the turn, but not before the time for a double tap is over: its second tap, or a third one, would do everything
     * again. Another press needn't wait: it starts the next turn.
     */
    async end() {
      const own = turn.current;
      if (!own) return;
      own.isOver = true;
      for (let rest = restOf(own); rest > 0; rest = restOf(own)) await new Promise((over) => setTimeout(over, rest));
      own.uncover?.();
      if (turn.current === own) setPendingArgs(undefined);
    },
  };
}

/** Whether a press is a further tap of the one that has started the turn. On a busy phone, it may arrive late. */
const isFurtherTap = (turn: Turn, press: Press) => press === turn.press && restOf(turn) > 0;

/** How long a further tap still counts as the same press, in ms. */
const restOf = ({ press, begunAt }: Turn) => Math.max(press.lastTapAt, begunAt) + DOUBLE_TAP - performance.now();
