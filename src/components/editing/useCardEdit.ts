import { notifyManager } from '@tanstack/react-query';
import { useStore } from 'zustand';
import { refuseChanged } from '#/components/requests/checkSeen';
import { isSame, mergeChanges } from '#/components/requests/mergeChanges';
import { useAction } from '#/components/requests/useAction';
import { contest } from '#/components/requests/useRecordForm';
import { confirm, useSay } from '#/kit';
import type { Draft, Edits } from './edits';

type Options<Fields extends object> = {
  /** What the card shows, as it was read. */
  stored: Fields;
  /** What is missing or wrong, in words for the user. */
  check?: (fields: Fields) => string | undefined;
  /** Reads the card again before it is saved; nothing where it has gone. Left out where the platform sees to that itself. */
  readAgain?: () => Promise<NoInfer<Fields> | undefined>;
  /** Sends what differs from `before`, and lays it over the answers on show (`mend` of `useAnswers`). */
  save: (fields: Fields, before: Fields) => Promise<unknown>;
  success?: string;
  /**
   * What the card shows where that failed: what is stored, with the typed text back at the next "编辑"; what was typed; or its
   * fields again.
   */
  afterFailure?: 'stored' | 'typed' | 'open';
};

export type CardEdit<Fields> = {
  /** What the card shows now. */
  fields: Fields;
  isEditing: boolean;
  isSending: boolean;
  change: (fields: Partial<Fields>) => void;
  /** Opens the card, or saves it. */
  toggle: () => void;
  /** What an `EditableText` needs of its field. */
  text: (name: keyof Fields) => { value: string; isEditing: boolean; onChangeText: (text: string) => void };
};

/**
 * A card whose owner changes its texts in place. "完成" closes it at once, while they are sent: only what was typed, over what
 * is stored by then.
 */
export function useCardEdit<Fields extends object>(
  edits: Edits,
  key: string,
  options: Options<Fields>,
): CardEdit<Fields> {
  const { stored, check, readAgain, save, success, afterFailure = 'stored' } = options;
  const say = useSay();
  const draft = useStore(edits, (drafts) => drafts[key]) as Draft<Fields> | undefined;
  const put = (next?: Draft<Fields>) => edits.setState({ [key]: next });

  const send = async ({ typed, over }: Draft<Fields>) => {
    put({ typed, over, state: 'sending' });
    let isGone = false;
    try {
      const before = readAgain ? await readAgain() : stored;
      isGone = !before;
      if (!before) return await refuseChanged('内容不存在或已删除');
      const { form, contested } = mergeChanges(over, typed, before);
      if (contested.length > 0 && !(await confirm(contest))) {
        put({ typed, over, state: 'open' });
        return false;
      }
      await save(form, before);
    } catch (error) {
      put(isGone ? undefined : { typed, over, state: afterFailure === 'open' ? 'open' : 'failed' });
      throw error;
    }
  };
  const saving = useAction(send, {
    success,
    // The card has what was saved by then, and doesn't show the old text in between.
    mends: () => notifyManager.schedule(() => put()),
  });

  const showsTyped = draft && (draft.state !== 'failed' || afterFailure === 'typed');
  const fields = { ...stored, ...(showsTyped && draft.typed) };
  const change = (typed: Partial<Fields>) => {
    const now = edits.getState()[key] as Draft<Fields> | undefined;
    const over = Object.fromEntries(Object.keys(typed).map((name) => [name, stored[name as keyof Fields]]));
    put({ typed: { ...now?.typed, ...typed }, over: { ...over, ...now?.over } as Partial<Fields>, state: 'open' });
  };
  const isEditing = draft?.state === 'open';
  const toggle = () => {
    if (!isEditing) return put({ typed: {}, over: {}, ...draft, state: 'open' });
    const problem = check?.(fields);
    if (problem) return say(problem);
    if (isSame(fields, stored)) return put();
    void saving.run(draft);
  };
  return {
    fields,
    isEditing,
    isSending: draft?.state === 'sending' || saving.isBusy,
    change,
    toggle,
    text: (name) => ({
      value: String(fields[name] ?? ''),
      isEditing,
      onChangeText: (text) => change({ [name]: text } as Partial<Fields>),
    }),
  };
}
