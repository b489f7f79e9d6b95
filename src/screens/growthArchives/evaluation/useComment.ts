import { useRef, useState } from 'react';
import { askToLeave, useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { useAction } from '#/components/requests/useAction';

type Options = {
  save: (text: string) => Promise<void>;
  /** Returns whether `next` may replace the comment that is stored now. `before` is the one that the user has seen. */
  canReplace: (before: string, next: string) => Promise<boolean>;
};

/** The teacher's comment on a child. It is saved when the user leaves the field or the page. `saved` is the stored comment. */
export function useComment(saved: string, { save, canReplace }: Options) {
  const [typed, setTyped] = useState<string>();
  const text = typed ?? saved;
  const seenText = useRef(saved);
  const latestSave = useRef<{ text: string; promise: Promise<boolean> }>(undefined);

  const changeText = (next: string) => {
    if (typed === undefined) seenText.current = saved;
    setTyped(next);
  };
  /** Saves the comment. A text that is already being sent isn't sent again; another text is sent after it. */
  const saveComment = (next = text): Promise<boolean> => {
    const previous = latestSave.current;
    if (next === (previous ? previous.text : saved)) return previous?.promise ?? Promise.resolve(true);
    const send = async () => {
      await previous?.promise.catch(() => {});
      if (!(await canReplace(seenText.current, next))) return false;
      await save(next);
      seenText.current = next;
      setTyped((now) => (now === next ? undefined : now));
      return true;
    };
    const sending = { text: next, promise: send() };
    latestSave.current = sending;
    return sending.promise.finally(() => {
      if (latestSave.current === sending) latestSave.current = undefined;
    });
  };
  const trySaving = (next?: string) => void saveComment(next).catch(() => {}); // the request client has shown the error

  const leaving = useAction(() => saveComment(), { blocksPage: true });
  useUnsavedChanges(text !== saved, async (signal) => (await leaving.run()) || askToLeave('评语尚未保存', signal));

  return {
    text,
    changeText,
    /** Returns whether the comment is stored. Rejects if it can't be saved. */
    saveComment,
    onBlur: () => trySaving(),
    replaceText(chosen: string) {
      changeText(chosen);
      trySaving(chosen);
    },
  };
}
