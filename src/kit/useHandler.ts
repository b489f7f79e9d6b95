import { useInsertionEffect, useRef, useState } from 'react';

/**
 * A function that stays the same, and runs `run` as it was drawn last: for what is made once, such as a gesture, and for rows
 * that are drawn again only when their props change. What effects call is a `useEffectEvent`.
 */
export function useHandler<Args extends unknown[], Answer>(run: (...args: Args) => Answer) {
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
