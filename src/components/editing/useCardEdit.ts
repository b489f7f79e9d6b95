import { notifyManager } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useStore } from 'zustand';
import { refuseAsChanged } from '#/components/requests/checkUnchanged';
import { isSame, mergeChanges } from '#/components/requests/mergeChanges';
import { useAction } from '#/components/requests/useAction';
import { overwriteQuestion } from '#/components/requests/useRecordForm';
import { confirm, useToast } from '#/kit';
import type { Draft, Edits } from './edits';

type Texts<Name extends string> = Record<Name, string>;
/** A text that the platform doesn't have counts as empty. */
type StoredTexts<Name extends string> = { [_ in Name]?: string | null };

type Options<Name extends string> = {
  /** The texts of the card, as they were loaded. */
  stored: StoredTexts<Name>;
  /** What is missing or wrong, in words for the user. */
  check?: (fields: Texts<Name>) => string | undefined;
  /** Reloads the card before a save; undefined if it was deleted. Leave it out if the platform itself checks for others' changes. */
  loadLatest?: () => Promise<StoredTexts<NoInfer<Name>> | undefined>;
  /** Sends the fields that differ from `before`, and puts them into the cached answers (`updateCache` of `useAnswerCache`). */
  save: (fields: Texts<Name>, before: Texts<Name>) => Promise<unknown>;
  success?: string;
  /**
   * What the card shows after a failed save. 'stored': the stored texts, until "编辑" brings back the typed ones. 'typed': the
   * typed texts. 'open': its fields again.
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
  /** `original`: the texts before the change, if they aren't the stored ones. */
  change: (fields: Partial<Fields>, original?: Partial<Fields>) => void;
  /** Opens the card, or saves it. */
  toggle: () => void;
  /** The props for the `EditableText` of a field. */
  text: (name: keyof Fields) => { value: string; isEditing: boolean; onChangeText: (text: string) => void };
};

/**
 * A card whose owner edits its texts in place. "完成" closes the fields at once, while the texts are being sent. Only the texts
 * that were changed are saved: the others keep their latest stored values.
 */
export function useCardEdit<Name extends string>(
  edits: Edits,
  key: string,
  options: Options<Name>,
): CardEdit<Texts<Name>> {
  type Fields = Texts<Name>;
  const { check, loadLatest, save, success, afterFailure = 'stored' } = options;
  const names = Object.keys(options.stored) as Name[];
  const textsOf = (card: StoredTexts<Name>) =>
    Object.fromEntries(names.map((name) => [name, card[name] ?? ''])) as Fields;
  const stored = textsOf(options.stored);
  const showToast = useToast();
  const draft = useStore(edits, (drafts) => drafts[key]) as Draft<Fields> | undefined;
  const setDraft = (next?: Draft<Fields>) => edits.setState({ [key]: next });

  const send = async ({ typed, original }: Draft<Fields>) => {
    setDraft({ typed, original, state: 'sending' });
    let isDeleted = false;
    try {
      const latest = loadLatest ? await loadLatest() : stored;
      isDeleted = !latest;
      if (!latest) return await refuseAsChanged('内容不存在或已删除');
      const before = textsOf(latest);
      const { form, conflicts } = mergeChanges(original, typed, before);
      if (conflicts.length > 0 && !(await confirm(overwriteQuestion))) {
        setDraft({ typed, original, state: 'open' });
        return false;
      }
      await save(form, before);
    } catch (error) {
      setDraft(isDeleted ? undefined : { typed, original, state: afterFailure === 'open' ? 'open' : 'failed' });
      throw error;
    }
  };
  const saving = useAction(send, {
    success,
    // Scheduled, so that the card gets the saved texts before its draft is removed: otherwise it would show the old ones for a
    // moment.
    updatesCache: () => notifyManager.schedule(() => setDraft()),
  });

  const isStored = draft?.state === 'failed' && isSame({ ...stored, ...draft.typed }, stored);
  useEffect(() => {
    if (isStored) edits.setState({ [key]: undefined }); // it was saved after all: only the response was lost
  }, [isStored, edits, key]);

  const showsTyped = draft && (draft.state !== 'failed' || afterFailure === 'typed');
  const fields = { ...stored, ...(showsTyped && draft.typed) };
  const change = (typed: Partial<Fields>, original: Partial<Fields> = stored) => {
    const current = edits.getState()[key] as Draft<Fields> | undefined;
    const originals = Object.fromEntries(
      Object.keys(typed).map((name) => [name, original[name as Name]]),
    ) as Partial<Fields>;
    setDraft({
      typed: { ...current?.typed, ...typed },
      original: { ...originals, ...current?.original },
      state: 'open',
    });
  };
  const isEditing = draft?.state === 'open';
  const toggle = () => {
    if (!isEditing) return setDraft({ typed: {}, original: {}, ...draft, state: 'open' });
    const problem = check?.(fields);
    if (problem) return showToast(problem);
    if (isSame(fields, stored)) return setDraft();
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
