import { useState } from 'react';

/** Returns what the page has shown first: the user may not have noticed a later change. */
export function useFirstValue<Value>(value: Value | undefined) {
  const [first, setFirst] = useState(value);
  if (first === undefined && value !== undefined) setFirst(value);
  return first;
}
