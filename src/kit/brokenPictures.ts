import { useEffect, useState } from 'react';

/** The pauses before a broken picture is loaded again, in ms. After the last one it waits for `retryPictures`. */
const PAUSES = [2000, 10_000];

/** The broken pictures on all pages: for each the function that loads it again. */
const broken = new Set<() => void>();

/** Loads all broken pictures again. Called when the user comes back to a page, or tries again to load it. */
export const retryPictures = () => {
  for (const retry of broken) retry();
};

/** The state of a picture's loading, and the callbacks for its `Image`. Each `attempt` has to load the picture again. */
export function useAttempts(uri: string) {
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState({ uri: '', isLoaded: false, failures: 0 });
  const { isLoaded, failures } = outcome.uri === uri ? outcome : { isLoaded: false, failures: 0 };
  const isBroken = !isLoaded && failures > 0;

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
    isLoaded,
    isBroken,
    onLoad: () => setOutcome({ uri, isLoaded: true, failures }),
    onError: () => setOutcome({ uri, isLoaded: false, failures: failures + 1 }),
  };
}
