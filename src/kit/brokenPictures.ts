import { useEffect, useState } from 'react';

/** How long each picture that has broken waits to be tried again, in ms. After these it waits for its user. */
const PAUSES = [2000, 10_000];

/** The broken pictures on all pages: each is tried again by its function. */
const broken = new Set<() => void>();

/** Tries all broken pictures again: when the user comes back to a page, or asks for the page once more. */
export const retryPictures = () => {
  for (const retry of broken) retry();
};

/** How the loading of a picture stands, and what `Image` reports to it. It is loaded anew with each `attempt`. */
export function useAttempts(uri: string) {
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState({ uri: '', isThere: false, failures: 0 });
  const { isThere, failures } = outcome.uri === uri ? outcome : { isThere: false, failures: 0 };
  const isBroken = !isThere && failures > 0;

  useEffect(() => {
    if (!isBroken) return;
    const retry = () => setAttempt((last) => last + 1);
    const pause = PAUSES[failures - 1];
    const timer = pause && setTimeout(retry, pause);
    broken.add(retry);
    return () => {
      clearTimeout(timer);
      broken.delete(retry);
    };
  }, [isBroken, failures]);

  return {
    attempt,
    isThere,
    isBroken,
    onLoad: () => setOutcome({ uri, isThere: true, failures }),
    onError: () => setOutcome({ uri, isThere: false, failures: failures + 1 }),
  };
}
