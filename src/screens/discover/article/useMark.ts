import { useRef } from 'react';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { useSender } from '#/components/requests/useSender';
import { toast } from '#/kit';

type Options = {
  /** The state when the article was loaded. */
  isOn: boolean;
  send: (isOn: boolean) => Promise<unknown>;
  successes: { on: string; off: string };
  /** Shows the stored state on the page again, after a change has failed. */
  showStored: (isOn: boolean) => void;
};

/**
 * A like or favourite that the reader switches on the article's web page. The page shows each tap at once, so no tap may be
 * lost: the latest state is sent as soon as the request before it has ended.
 */
export function useMark({ isOn: initial, send, successes, showStored }: Options) {
  const sender = useSender();
  const answers = useAnswerCache();
  const stored = useRef(initial);
  const latest = useRef(false);
  const isSending = useRef(false);
  return async (isOn: boolean) => {
    latest.current = isOn;
    if (isSending.current) return;
    isSending.current = true;
    let sent: boolean;
    let isSaved: boolean;
    do {
      const next = latest.current;
      sent = next;
      toast.hide(); // a message about the tap before would hide the outcome of this one
      isSaved = await sender
        .work(() => send(next))
        .then(
          () => {
            stored.current = next;
            return true;
          },
          () => false, // the request client has shown the reason
        );
    } while (sent !== latest.current);
    isSending.current = false;
    if (isSaved) toast.middle(sent ? successes.on : successes.off);
    else showStored(stored.current);
    void answers.reloadAll(); // the reader may have gone back to the favourites by now
  };
}
