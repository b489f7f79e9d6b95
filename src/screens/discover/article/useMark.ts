import { useRef } from 'react';
import { useAnswers } from '#/components/requests/useAnswers';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';

type Course = {
  /** How it stood when the article was read. */
  isOn: boolean;
  send: (isOn: boolean) => Promise<unknown>;
  successes: { on: string; off: string };
  /** Shows on the page how it stands where it could not be changed. */
  putBack: (isOn: boolean) => void;
};

/**
 * A mark that the reader sets and takes back on the article's page. The page has shown it by then, so no tap may be lost:
 * the newest state is sent as soon as the one before has arrived, or failed.
 */
export function useMark({ isOn: isOnAtFirst, send, successes, putBack }: Course) {
  const sender = useSender();
  const answers = useAnswers();
  const stored = useRef(isOnAtFirst);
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
      toast.hide(); // what was said of the tap before would keep the outcome of this one from being seen
      hasArrived = await sender
        .work(() => send(next))
        .then(
          () => {
            stored.current = next;
            return true;
          },
          () => false, // the request client has said why
        );
    } while (sent !== wanted.current);
    isSending.current = false;
    if (hasArrived) toast.middle(sent ? successes.on : successes.off);
    else putBack(stored.current);
    void answers.readAgain(); // the reader may have gone back to the favourites by now
  };
}
