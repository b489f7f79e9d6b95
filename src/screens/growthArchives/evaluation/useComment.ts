import { useRef, useState } from 'react';
import { askToLeave, useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { useAction } from '#/components/requests/useAction';

/**
 * The teacher's words about a child. They are saved when the field or the page is left; `saved` is what is stored. `save`
 * sends them after those before.
 */
export function useComment(saved: string, save: (text: string) => Promise<void>) {
  const [typed, setTyped] = useState<string>();
  const text = typed ?? saved;
  const newest = useRef<{ text: string; end: Promise<void> }>(undefined);

  /** Words that are on their way are not sent twice. */
  const keep = (next = text): Promise<void> => {
    const before = newest.current;
    if (next === (before ? before.text : saved)) return before?.end ?? Promise.resolve();
    const send = async () => {
      await save(next);
      setTyped((now) => (now === next ? undefined : now));
    };
    const sending = { text: next, end: send() };
    newest.current = sending;
    return sending.end.finally(() => {
      if (newest.current === sending) newest.current = undefined;
    });
  };
  const tryToKeep = (next?: string) =>
    keep(next).then(
      () => true,
      () => false, // the request client has said why
    );

  const leaving = useAction(() => keep(), { holds: true });
  useUnsavedChanges(text !== saved, async (signal) => (await leaving.run()) || askToLeave('评语尚未保存', signal));

  return {
    text,
    type: setTyped,
    /** Fails where it can't be saved. */
    keep,
    leave: () => void tryToKeep(),
    take(chosen: string) {
      setTyped(chosen);
      void tryToKeep(chosen);
    },
  };
}
