/** Returns a function that counts up from `first`, by one at each call. */
export function counter(first: number) {
  let next = first;
  return () => next++;
}
