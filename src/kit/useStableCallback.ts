import { useInsertionEffect, useRef, useState } from 'react';

/**
 * Returns a function that stays the same and calls the `run` of the latest render: for things that are created once, such as a
 * gesture, and for rows that only re-render when their props change. For functions that effects call, use `useEffectEvent`.
 */
export function useStableCallback<Args extends unknown[], Answer>(run: (...args: Args) => Answer) {
  const newest = useRef(run);
  useInsertionEffect(() => {
    newest.current = run;
  });
  const [handler] = useState(
    () =>
      (...args: Args) =>
        newest.current(...args),
  );
  return handler;
}
