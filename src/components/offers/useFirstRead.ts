import { useState } from 'react';

/** What the page has said from the beginning: what it says by now may be news to the user. */
export function useFirstRead<Said>(said: Said | undefined) {
  const [first, setFirst] = useState(said);
  if (first === undefined && said !== undefined) setFirst(said);
  return first;
}
