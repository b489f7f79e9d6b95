/** Runs tasks one at a time, in the order in which they came. */
export function createQueue() {
  let last: Promise<void> = Promise.resolve();
  return (task: () => Promise<void>) => {
    last = last.then(task);
    return last;
  };
}
