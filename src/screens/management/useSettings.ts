import { useEffect, useRef } from 'react';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { confirm, toast } from '#/kit';
import type { Question } from '#/services/question';

/**
 * A record of switches, each of which is saved when it is moved, together with all others as they are stored: there is
 * no `save` before they have been read, and no second one before the first has ended.
 */
export function useSettings<Args extends unknown[], Settings extends object>(
  question: Question<Args, Settings>,
  args: NoInfer<Args>,
  /** Answers false when the platform has not confirmed it. */
  send: (settings: Settings) => Promise<unknown>,
  success: string,
) {
  const stored = useRequest(question, args, { isEdited: true });
  // A picker hands its choice to a page that it covers, and that a phone doesn't draw meanwhile: what holds by then is
  // kept outside of the drawing.
  const newest = useRef(stored.data);
  const isSending = useRef(false);
  useEffect(() => {
    newest.current = stored.data;
  }, [stored.data]);

  const saving = useAction(
    async (settings: Settings) => {
      isSending.current = true;
      try {
        if ((await send(settings)) === false) return false;
      } finally {
        isSending.current = false;
      }
      newest.current = settings;
      stored.correct(() => settings);
      void stored.reload();
      return true;
    },
    { success },
  );
  return {
    /** For `Loaded`, around the switches. */
    request: stored,
    /** With a `question`, the user has to agree to it first. */
    save(change: Partial<Settings>, question?: string) {
      if (!newest.current) return;
      if (isSending.current) {
        toast.hide(); // the success of the one before would keep this from being seen
        return toast.middle('正在提交数据，请勿频繁操作！');
      }
      const settings = { ...newest.current, ...change };
      const send = () => saving.run(settings);
      void (question ? confirm({ title: '提示', content: question, onConfirm: send }) : send());
    },
  };
}
