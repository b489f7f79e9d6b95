type Wheel = {
  scrollTo: (row: number, animated: boolean) => void;
  onTurn: (row: number) => void;
};

/** No scrolling for so long means that the wheel rests. */
const REST = 150;

/** Keeps the position of a wheel and the row that its owner holds at one, whichever of them moves. */
export function createTurns(wheel: Wheel) {
  /** In rows; a fraction while it turns. */
  let position = 0;
  /** The row that the owner was told of, or told us. */
  let known = -1;
  let wanted = 0;
  let count = 0;
  /** Where a tap sends it: the rows on the way don't count. */
  let target: number | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const distance = (from: number) => Math.abs(from - (target ?? from));

  function report() {
    const row = Math.min(Math.max(Math.round(position), 0), count - 1);
    if (row === known || count === 0) return false;
    known = row;
    wheel.onTurn(row);
    return true;
  }

  function place(row: number) {
    known = row;
    position = row;
    wheel.scrollTo(row, false);
  }

  function rest() {
    // Something stopped it on its way, but nobody turned it elsewhere.
    if (target !== undefined) place(target);
    else if (!report() && wanted !== known) place(wanted);
    target = undefined;
  }

  return {
    /** The owner holds another row, or has other rows. */
    update(row: number, rows: number) {
      wanted = row;
      count = rows;
      // A turning wheel is ahead of its owner, who must not pull it back.
      if (Number.isInteger(position) && row !== known) place(row);
    },
    /** It has been scrolled, by whomever. */
    follow(offset: number) {
      const next = Math.abs(offset - Math.round(offset)) < 0.02 ? Math.round(offset) : offset;
      // Arrived, or turned elsewhere on the way.
      if (target === next || distance(next) > distance(position)) target = undefined;
      position = next;
      clearTimeout(timer);
      timer = setTimeout(rest, REST);
      if (target === undefined) report();
    },
    choose(row: number) {
      known = row;
      target = row;
      wheel.onTurn(row);
      wheel.scrollTo(row, true);
    },
    stop: () => clearTimeout(timer),
  };
}
