import { useState } from 'react';

/** Returns what the page has shown first: the user may not have noticed a later change. */
export function useFirstValue<Said>(said: Said | undefined) {
  const [first, setFirst] = useState(said);
  if (first === undefined && said !== undefined) setFirst(said);
  return first;
}
