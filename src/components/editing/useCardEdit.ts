import { notifyManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useStore } from 'zustand';
import { refuseChanged } from '#/components/requests/checkSeen';
import { isSame, mergeChanges } from '#/components/requests/mergeChanges';
import { useAction } from '#/components/requests/useAction';
import { contest } from '#/components/requests/useRecordForm';
import { confirm, useSay } from '#/kit';
import type { Draft, Edits } from './edits';

type Texts<Name extends string> = Record<Name, string>;
/** One that the platform doesn't know is an empty text. */
type Known<Name extends string> = { [_ in Name]?: string | null };

type Options<Name extends string> = {
  /** What the card shows, as it was read. */
  stored: Known<Name>;
  /** What is missing or wrong, in words for the user. */
  check?: (fields: Texts<Name>) => string | undefined;
  /** Reads the card again before it is saved; nothing where it has gone. Left out where the platform sees to that itself. */
  readAgain?: () => Promise<Known<NoInfer<Name>> | undefined>;
  /** Sends what differs from `before`, and lays it over the answers on show (`mend` of `useAnswers`). */
  save: (fields: Texts<Name>, before: Texts<Name>) => Promise<unknown>;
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
  /** It could not be saved; "编辑" brings back what was typed. */
  hasFailed: boolean;
  /** `over`: what the typing began with, where it doesn't follow what is stored. */
  change: (fields: Partial<Fields>, over?: Partial<Fields>) => void;
  /** Opens the card, or saves it. */
  toggle: () => void;
  /** What an `EditableText` needs of its field. */
  text: (name: keyof Fields) => { value: string; isEditing: boolean; onChangeText: (text: string) => void };
};

/**
 * A card whose owner changes its texts in place. "完成" closes it at once, while they are sent: only what was typed, over what
 * is stored by then.
 */
export function useCardEdit<Name extends string>(
  edits: Edits,
  key: string,
  options: Options<Name>,
): CardEdit<Texts<Name>> {
  type Fields = Texts<Name>;
  const { check, readAgain, save, success, afterFailure = 'stored' } = options;
  const names = Object.keys(options.stored) as Name[];
  const textsOf = (card: Known<Name>) => Object.fromEntries(names.map((name) => [name, card[name] ?? ''])) as Fields;
  const stored = textsOf(options.stored);
  const say = useSay();
  const draft = useStore(edits, (drafts) => drafts[key]) as Draft<Fields> | undefined;
  const put = (next?: Draft<Fields>) => edits.setState({ [key]: next });

  const send = async ({ typed, over }: Draft<Fields>) => {
    put({ typed, over, state: 'sending' });
    let isGone = false;
    try {
      const latest = readAgain ? await readAgain() : stored;
      isGone = !latest;
      if (!latest) return await refuseChanged('内容不存在或已删除');
      const before = textsOf(latest);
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

  const isThere = draft?.state === 'failed' && isSame({ ...stored, ...draft.typed }, stored);
  useEffect(() => {
    if (isThere) edits.setState({ [key]: undefined }); // only the answer was lost
  }, [isThere, edits, key]);

  const showsTyped = draft && (draft.state !== 'failed' || afterFailure === 'typed');
  const fields = { ...stored, ...(showsTyped && draft.typed) };
  const change = (typed: Partial<Fields>, over: Partial<Fields> = stored) => {
    const now = edits.getState()[key] as Draft<Fields> | undefined;
    const from = Object.fromEntries(Object.keys(typed).map((name) => [name, over[name as Name]])) as Partial<Fields>;
    put({ typed: { ...now?.typed, ...typed }, over: { ...from, ...now?.over }, state: 'open' });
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
    hasFailed: draft?.state === 'failed',
    change,
    toggle,
    text: (name) => ({
      value: fields[name],
      isEditing,
      onChangeText: (text) => change({ [name]: text } as Partial<Fields>),
    }),
  };
}
