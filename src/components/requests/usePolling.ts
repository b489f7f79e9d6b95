import { useEffect, useEffectEvent, useState } from 'react';

type Options<Answer> = {
  ask: () => Promise<Answer>;
  /** How long it rests after an answer, in ms. */
  pause: number;
  /** Returns whether to ask again. */
  hear: (answer: Answer) => boolean;
};

/**
 * Asks again and again what has become of the platform's work. Started anew, it goes on with a fresh question: an answer
 * on its way may be older than what has been changed since. A failure ends it, and so does the end of its screen.
 */
export function usePolling<Answer>({ ask, pause, hear }: Options<Answer>) {
  const [run, setRun] = useState<object>();
  const [goesOn, setGoesOn] = useState(false);
  const askNow = useEffectEvent(ask);
  const hearNow = useEffectEvent(hear);

  useEffect(() => {
    if (!run) return;
    let isWanted = true;
    let timer: ReturnType<typeof setTimeout>;
    const poll = async () => {
      const answer = await askNow().catch(() => undefined); // the request client has said why
      if (!isWanted) return;
      const asksAgain = answer !== undefined && hearNow(answer);
      setGoesOn(asksAgain);
      if (asksAgain) timer = setTimeout(poll, pause);
    };
    void poll();
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [run, pause]);

  return { start: () => setRun({}), stop: () => setRun(undefined), goesOn };
}
