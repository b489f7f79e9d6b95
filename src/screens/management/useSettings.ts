import { useEffectEvent } from 'react';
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
  const saving = useAction(
    async (settings: Settings) => {
      if ((await send(settings)) === false) return false;
      stored.correct(() => settings);
      void stored.reload();
      return true;
    },
    { success },
  );
  // A picker hands its choice over later: it joins the record as it is by then.
  const save = useEffectEvent((change: Partial<Settings>, question?: string) => {
    const { data } = stored;
    if (!data) return;
    if (saving.isBusy) {
      toast.hide(); // the success of the one before would keep this from being seen
      return toast.middle('正在提交数据，请勿频繁操作！');
    }
    const send = () => saving.run({ ...data, ...change });
    void (question ? confirm({ title: '提示', content: question, onConfirm: send }) : send());
  });
  return {
    /** For `Loaded`, around the switches. */
    request: stored,
    /** With a `question`, the user has to agree to it first. */
    save: (change: Partial<Settings>, question?: string) => save(change, question),
  };
}
