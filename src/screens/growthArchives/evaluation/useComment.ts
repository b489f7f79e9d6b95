import { useRef, useState } from 'react';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { confirm } from '#/kit';

/** The teacher's words about a child. They are saved when the field or the page is left; `saved` is what is stored. */
export function useComment(saved: string, save: (text: string) => Promise<void>) {
  const [typed, setTyped] = useState<string>();
  const text = typed ?? saved;
  const sending = useRef<{ text: string; end: Promise<void> }>(undefined);

  const send = async (next: string) => {
    await save(next);
    setTyped((now) => (now === next ? undefined : now));
  };
  /** The field and a button are left with one tap: they wait for the same request. */
  const keep = async (next = text) => {
    if (next === saved) return;
    if (sending.current?.text !== next) sending.current = { text: next, end: send(next) };
    try {
      await sending.current.end;
    } finally {
      sending.current = undefined;
    }
  };
  const tryToKeep = (next?: string) =>
    keep(next).then(
      () => true,
      () => false, // the request client has said why
    );

  useUnsavedChanges(text !== saved, async () => (await tryToKeep()) || confirm(leaveQuestion));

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

const leaveQuestion = {
  title: '提示',
  content: '评语尚未保存，确定离开吗？',
  confirmText: '离开',
  cancelText: '继续填写',
};
