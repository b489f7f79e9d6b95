import { useRef } from 'react';
import { confirm, toast, useToast } from '#/kit';
import type { Question } from '#/services/question';
import { mergeChanges } from './mergeChanges';
import { type ActionOptions, useAction } from './useAction';
import { useAnswerCache } from './useAnswerCache';
import { overwriteQuestion } from './useRecordForm';
import { useRequest } from './useRequest';

type Options<Stored> = Pick<ActionOptions<unknown>, 'success' | 'blocksPage' | 'next'> & {
  /** Sends the whole record with the new fields; returns false if the platform hasn't confirmed it. */
  save: (record: Stored) => Promise<unknown>;
};

/**
 * A stored record whose fields are saved one at a time, each as soon as the user has changed it. The record reloads before each
 * save, so that no save undoes what others have changed meanwhile.
 */
export function useRecordFields<Args extends unknown[], Stored extends object>(
  question: Question<Args, Stored>,
  args: NoInfer<Args>,
  { save, ...options }: Options<NoInfer<Stored>>,
) {
  const record = useRequest(question, args);
  const { updateCache, reloadAll } = useAnswerCache();
  const showToast = useToast();
  const isSending = useRef(false);

  const send = async (edit: Edit<Stored>) => {
    isSending.current = true;
    const shown = record.data;
    try {
      const fields = await edit;
      const latest = fields && (await record.reload());
      if (!latest) return false;
      const [edits, seen = latest] = typeof fields === 'function' ? [fields(latest)] : [fields, shown];
      const { form: changed, conflicts } = mergeChanges(seen, edits, latest);
      if (conflicts.length > 0 && !(await confirm(overwriteQuestion))) return false;
      if ((await save(changed)) === false) return false;
      updateCache<Args, object>(question, (stored) => (stored === latest ? changed : stored));
    } finally {
      isSending.current = false;
    }
  };
  // `updateCache` has already updated the record: the next field needn't wait until the rest of the page has reloaded.
  const saving = useAction(send, { ...options, updatesCache: () => void reloadAll() });
  const [pendingFields] = saving.pendingArgs ?? []; // spreading a function or a promise below adds nothing

  return {
    /** For `Loaded`, around the fields. A field shows its new value while that is being saved. */
    record: { ...record, data: record.data && { ...record.data, ...pendingFields } },
    /** Saves a change, and returns whether that worked. With a `warning`, the user has to confirm it first. */
    async change(edit: Edit<Stored>, warning?: string) {
      if (isSending.current) {
        toast.hide(); // the success message of the last save would keep this one from showing
        showToast('正在提交数据，请勿频繁操作！');
        return false;
      }
      let isSaved: boolean | undefined;
      const run = async () => {
        isSaved = await saving.run(edit);
        return isSaved;
      };
      await (warning ? confirm({ title: '提示', content: warning, onConfirm: run }) : run());
      return isSaved === true;
    },
  };
}

/**
 * The new fields. A promise is for fields that take time, such as an upload, and resolves with undefined if the user cancels. A
 * function changes only a part of a field: it gets the latest record.
 */
type Edit<Stored> = Partial<Stored> | ((latest: Stored) => Partial<Stored>) | Promise<Partial<Stored> | undefined>;
