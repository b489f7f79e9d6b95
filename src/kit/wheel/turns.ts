type Wheel = {
  scrollTo: (row: number) => void;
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
  let timer: ReturnType<typeof setTimeout> | undefined;

  function place(row: number) {
    known = row;
    position = row;
    wheel.scrollTo(row);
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
      const nearest = Math.round(offset);
      position = Math.abs(offset - nearest) < 0.02 ? nearest : offset;
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (wanted !== known) place(wanted);
      }, REST);
      const row = Math.min(Math.max(nearest, 0), count - 1);
      if (row === known || count === 0) return;
      known = row;
      wheel.onTurn(row);
    },
    /** A row was tapped. */
    choose(row: number) {
      place(row);
      wheel.onTurn(row);
    },
    stop: () => clearTimeout(timer),
  };
}
