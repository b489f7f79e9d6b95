import { useEffect, useEffectEvent, useState } from 'react';

type Options<Answer> = {
  ask: () => Promise<Answer>;
  /** The time between an answer and the next request, in ms. */
  pause: number;
  /** Called with each answer; returns whether to ask again. */
  onAnswer: (answer: Answer) => boolean;
};

/**
 * Polls the platform while it is working on something. `start` also restarts it, and then ignores a request in flight: its
 * answer may be older than the last change. Polling ends when a request fails, or the component unmounts.
 */
export function usePolling<Answer>({ ask, pause, onAnswer }: Options<Answer>) {
  const [run, setRun] = useState<object>();
  const [isAtWork, setIsAtWork] = useState(false);
  const askNow = useEffectEvent(ask);
  const onAnswerNow = useEffectEvent(onAnswer);

  useEffect(() => {
    if (!run) return;
    let isCurrent = true;
    let timer: ReturnType<typeof setTimeout>;
    const poll = async () => {
      const answer = await askNow().catch(() => undefined); // the request client has already shown the reason
      if (!isCurrent) return;
      const asksAgain = answer !== undefined && onAnswerNow(answer);
      setIsAtWork(asksAgain);
      if (asksAgain) timer = setTimeout(poll, pause);
    };
    void poll();
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [run, pause]);

  return {
    start: () => setRun({}),
    stop: () => setRun(undefined),
    /** Whether the platform was still working at its last answer. */
    isAtWork,
  };
}
