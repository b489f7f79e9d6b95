type Wheel = {
  scrollTo: (row: number) => void;
  onTurn: (row: number) => void;
};

/** After this time without scrolling, in ms, the wheel counts as stopped. */
const STOP_DELAY = 150;

/** Keeps the position of a wheel and the row that its parent holds the same, whichever of them changes. */
export function createTurns(wheel: Wheel) {
  /** In rows; a fraction while it turns. */
  let position = 0;
  /** The last row that `onTurn` reported or that the parent set. */
  let currentRow = -1;
  let parentRow = 0;
  let count = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function moveTo(row: number) {
    currentRow = row;
    position = row;
    wheel.scrollTo(row);
  }

  return {
    /** The parent has set another row, or the rows have changed. */
    update(row: number, rows: number) {
      parentRow = row;
      count = rows;
      // A turning wheel is ahead of its parent, which must not move it back.
      if (Number.isInteger(position) && row !== currentRow) moveTo(row);
    },
    /** The wheel has scrolled, by the user or by `scrollTo`. */
    follow(offset: number) {
      const nearest = Math.round(offset);
      position = Math.abs(offset - nearest) < 0.02 ? nearest : offset;
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (parentRow !== currentRow) moveTo(parentRow);
      }, STOP_DELAY);
      const row = Math.min(Math.max(nearest, 0), count - 1);
      if (row === currentRow || count === 0) return;
      currentRow = row;
      wheel.onTurn(row);
    },
    /** A row was tapped. */
    choose(row: number) {
      moveTo(row);
      wheel.onTurn(row);
    },
    stop: () => clearTimeout(timer),
  };
}
