import { useRef, useState } from 'react';
import { askToLeave, useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { useAction } from '#/components/requests/useAction';

type Options = {
  save: (text: string) => Promise<void>;
  /** Returns whether `next` may replace the comment that is stored now. `before` is the one that the user has seen. */
  mayReplace: (before: string, next: string) => Promise<boolean>;
};

/** The teacher's comment on a child. It is saved when the user leaves the field or the page. `saved` is the stored comment. */
export function useComment(saved: string, { save, mayReplace }: Options) {
  const [typed, setTyped] = useState<string>();
  const text = typed ?? saved;
  const known = useRef(saved);
  const newest = useRef<{ text: string; end: Promise<boolean> }>(undefined);

  const type = (next: string) => {
    if (typed === undefined) known.current = saved;
    setTyped(next);
  };
  /** Saves the comment. A text that is already being sent isn't sent again; another text is sent after it. */
  const keep = (next = text): Promise<boolean> => {
    const before = newest.current;
    if (next === (before ? before.text : saved)) return before?.end ?? Promise.resolve(true);
    const send = async () => {
      await before?.end.catch(() => {});
      if (!(await mayReplace(known.current, next))) return false;
      await save(next);
      known.current = next;
      setTyped((now) => (now === next ? undefined : now));
      return true;
    };
    const sending = { text: next, end: send() };
    newest.current = sending;
    return sending.end.finally(() => {
      if (newest.current === sending) newest.current = undefined;
    });
  };
  const tryToKeep = (next?: string) => void keep(next).catch(() => {}); // the request client has shown the error

  const leaving = useAction(() => keep(), { blocksPage: true });
  useUnsavedChanges(text !== saved, async (signal) => (await leaving.run()) || askToLeave('评语尚未保存', signal));

  return {
    text,
    type,
    /** Returns whether the comment is stored. Rejects if it can't be saved. */
    keep,
    leave: () => tryToKeep(),
    take(chosen: string) {
      type(chosen);
      tryToKeep(chosen);
    },
  };
}
