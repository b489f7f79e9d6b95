import { useEffect, useRef } from 'react';
import { confirm, toast } from '#/kit';
import type { Question } from '#/services/question';
import { type Course, useAction } from './useAction';
import { useRequest } from './useRequest';

type Options<Stored> = Pick<Course<unknown>, 'success' | 'holds' | 'next'> & {
  /** Sends the whole record with its new fields; answers false where the platform has not confirmed it. */
  save: (record: Stored) => Promise<unknown>;
};

/**
 * A stored record whose fields are saved one by one, each as soon as it is chosen. Nothing is sent before the record has
 * been read, and one change at a time: none brings back what the one before has replaced.
 */
export function useRecordFields<Args extends unknown[], Stored extends object>(
  question: Question<Args, Stored>,
  args: NoInfer<Args>,
  { save, ...course }: Options<NoInfer<Stored>>,
) {
  const record = useRequest(question, args, { isEdited: true });
  // A picker hands its choice to a page that it covers, and that a phone doesn't draw meanwhile: what holds by then is
  // kept outside of the drawing.
  const newest = useRef(record.data);
  const isSending = useRef(false);
  useEffect(() => {
    newest.current = record.data;
  }, [record.data]);

  const send = async (edit: Edit<Stored>) => {
    isSending.current = true;
    try {
      const fields = await edit;
      if (!newest.current || !fields) return false;
      const changed = { ...newest.current, ...fields };
      if ((await save(changed)) === false) return false;
      newest.current = changed;
      record.correct(() => changed);
      void record.reload();
    } finally {
      isSending.current = false;
    }
  };
  const saving = useAction(send, course);

  return {
    /** For `Loaded`, around the fields. */
    record,
    /** Answers whether it was saved. With a `warning`, the user has to agree to it first. */
    async change(edit: Edit<Stored>, warning?: string) {
      if (isSending.current) {
        toast.hide(); // the success of the one before would keep this from being seen
        toast.middle('正在提交数据，请勿频繁操作！');
        return false;
      }
      const run = () => saving.run(edit);
      return warning ? confirm({ title: '提示', content: warning, onConfirm: run }) : run();
    },
  };
}

/** The new fields, also those that are still on their way, such as a picture; nothing when the user has thought better. */
type Edit<Stored> = Partial<Stored> | Promise<Partial<Stored> | undefined>;
