/** Runs `fn` once, with the latest arguments, when calls have stopped for `wait` ms. */
export function debounce<Args extends unknown[]>(fn: (...args: Args) => void, wait = 300) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args: Args) => {
    clearTimeout(timer);
    timer = setTimeout(() => fn(...args), wait);
  };
}
