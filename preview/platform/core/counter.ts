/** Numbers from `first` on, one at a call. */
export function counter(first: number) {
  let next = first;
  return () => next++;
}
