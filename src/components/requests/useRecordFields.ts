import { useRef } from 'react';
import { confirm, toast, useSay } from '#/kit';
import type { Question } from '#/services/question';
import { mergeChanges } from './mergeChanges';
import { type Course, useAction } from './useAction';
import { useAnswers } from './useAnswers';
import { contest } from './useRecordForm';
import { useRequest } from './useRequest';

type Options<Stored> = Pick<Course<unknown>, 'success' | 'holds' | 'next'> & {
  /** Sends the whole record with its new fields; returns false where the platform has not confirmed it. */
  save: (record: Stored) => Promise<unknown>;
};

/**
 * A stored record whose fields are saved one by one, each as soon as it is chosen, and one at a time. The record is read
 * again before each: a change never brings back what it finds replaced.
 */
export function useRecordFields<Args extends unknown[], Stored extends object>(
  question: Question<Args, Stored>,
  args: NoInfer<Args>,
  { save, ...course }: Options<NoInfer<Stored>>,
) {
  const record = useRequest(question, args);
  const { mend, readAgain } = useAnswers();
  const say = useSay();
  const isSending = useRef(false);

  const send = async (edit: Edit<Stored>) => {
    isSending.current = true;
    const shown = record.data;
    try {
      const fields = await edit;
      const latest = fields && (await record.reload());
      if (!latest) return false;
      const [edits, seen = latest] = typeof fields === 'function' ? [fields(latest)] : [fields, shown];
      const { form: changed, contested } = mergeChanges(seen, edits, latest);
      if (contested.length > 0 && !(await confirm(contest))) return false;
      if ((await save(changed)) === false) return false;
      mend<Args, object>(question, (stored) => (stored === latest ? changed : stored));
    } finally {
      isSending.current = false;
    }
  };
  // The record is right by then: the next field needn't wait for the rest of the page.
  const saving = useAction(send, { ...course, mends: () => void readAgain() });
  const [moved] = saving.wanted ?? []; // of a function or a promise the spread below takes nothing

  return {
    /** For `Loaded`, around the fields: one that has been moved stands there until it is saved or refused. */
    record: { ...record, data: record.data && { ...record.data, ...moved } },
    /** Returns whether it was saved. With a `warning`, the user has to agree to it first. */
    async change(edit: Edit<Stored>, warning?: string) {
      if (isSending.current) {
        toast.hide(); // the success of the one before would keep this from being seen
        say('正在提交数据，请勿频繁操作！');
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
 * The new fields, also those that are still on their way, such as a picture; nothing when the user has thought better. A
 * function changes a part of a field, which it gets as it stands by then.
 */
type Edit<Stored> = Partial<Stored> | ((latest: Stored) => Partial<Stored>) | Promise<Partial<Stored> | undefined>;
