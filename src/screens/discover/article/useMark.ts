import { useRef } from 'react';
import { useSender } from '#/components/requests/useSender';
import { useSay } from '#/kit';

/**
 * A mark that the reader sets and takes back on the article's page. The page has shown it by then, so no tap may be lost:
 * the newest state is sent as soon as the one before has arrived, or failed.
 */
export function useMark(send: (isOn: boolean) => Promise<unknown>, successes: { on: string; off: string }) {
  const sender = useSender();
  const say = useSay();
  const wanted = useRef(false);
  const isSending = useRef(false);
  return async (isOn: boolean) => {
    wanted.current = isOn;
    if (isSending.current) return;
    isSending.current = true;
    let sent: boolean;
    let hasArrived: boolean;
    do {
      const next = wanted.current;
      sent = next;
      hasArrived = await sender
        .work(() => send(next))
        .then(
          () => true,
          () => false, // the request client has said why
        );
    } while (sent !== wanted.current);
    isSending.current = false;
    if (hasArrived) say(sent ? successes.on : successes.off);
  };
}
