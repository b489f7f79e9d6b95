import { useEffect, useState } from 'react';
import { type LeavingQuestion, useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { confirm, showFirstProblem, useToast } from '#/kit';
import type { Question } from '#/services/question';
import { checkUnchanged } from './checkUnchanged';
import { mergeChanges } from './mergeChanges';
import { type ActionOptions, useAction } from './useAction';
import { useRequest } from './useRequest';

type Problems<Form> = Partial<Record<keyof Form, string>>;

type TextField<Form> = { [Name in keyof Form]-?: Form[Name] extends string ? Name : never }[keyof Form];

/** An interface: for a type, TypeScript wouldn't name an option that is missing, but report other errors all over the form. */
interface Options<Form extends object, Answer, Args extends unknown[], Stored>
  extends Omit<ActionOptions<Answer>, 'blocksPage'> {
  /** What a new record starts with. */
  empty: Form;
  /**
   * The stored record: the question that loads it, and `read`, which takes the form's fields from the answer, or returns
   * undefined if a list no longer contains the record. Left out for a new record.
   */
  record?: {
    question: Question<Args, Stored>;
    args: NoInfer<Args>;
    read: (stored: NoInfer<Stored>) => Partial<Form> | undefined;
  };
  /** What is missing or wrong, in words for the user: the first problem, or one for each field (see `problems`). */
  check?: (form: Form) => string | Problems<Form> | undefined;
  save: (form: Form) => Promise<Answer | false>;
  /** The question before the user leaves without saving: what is unsaved, such as "地址尚未保存". "" asks nothing. */
  unsaved: LeavingQuestion;
  /** A file for the form is still uploading: the user is asked even if nothing else has changed. */
  isUploading?: boolean;
  /** For a decision on the record, such as a review: if others have changed it, the form shows that instead of saving. */
  isDecision?: boolean;
}

/** The question of a new record, which has nothing to load: it is never sent. */
const nothing = Object.assign(async () => {}, { id: 0 });

/** Asked before a save would replace what someone else has written in the same field. */
export const overwriteQuestion = { title: '提示', content: '内容已被他人修改，仍要保存您填写的内容吗？' };

const GONE = '内容不存在或已删除';

/**
 * A form for a new or a stored record. A stored one can't be saved before it has loaded: until then `submit` only tries to load
 * it again. What the user has typed is kept apart from the record, so that a reload never removes it. A save changes only the
 * fields that the user has changed; all others keep their latest stored values.
 */
export function useRecordForm<Form extends object, Answer, Args extends unknown[], Stored>(
  options: Options<Form, Answer, Args, Stored>,
) {
  const { empty, record, check, save, unsaved, isUploading = false, isDecision, ...actionOptions } = options;
  const isNew = record === undefined;
  const question = (isNew ? nothing : record.question) as Question<unknown[], Stored>;
  const stored = useRequest(question, record?.args ?? [], { when: !isNew, hold: 'page' });
  const read = (answer?: Stored): Form => ({
    ...empty,
    ...(answer !== undefined && withoutMissing(record?.read(answer))),
  });

  const showToast = useToast();
  const [typed, setTyped] = useState<Typed<Form>>(untouched);
  // The fields that were saved last. They are shown in place of the old ones until the record reloads.
  const [lastSaved, setLastSaved] = useState({ edits: untouched.edits as Partial<Form>, record: stored.data });
  // How often `submit` has found problems since it last found none.
  const [failedChecks, setFailedChecks] = useState(0);
  useEffect(() => {
    if (failedChecks > 0) showFirstProblem();
  }, [failedChecks]);

  const isGone = !isNew && stored.data !== undefined && record.read(stored.data) === undefined;
  const isRead = isNew || (stored.data !== undefined && !isGone);
  const saved = { ...read(stored.data), ...(lastSaved.record === stored.data && lastSaved.edits) };
  const form = { ...saved, ...typed.edits };
  const found = check?.(form);
  const problems: Problems<Form> = failedChecks > 0 && typeof found === 'object' ? found : {};
  const firstProblem = typeof found === 'object' ? Object.values<string | undefined>(found).find(Boolean) : found;

  const checkStored = () => checkUnchanged(stored, read);
  const send = async () => {
    let latest = stored.data;
    let formToSave = form;
    if (isDecision) await checkStored();
    else if (!isNew) {
      latest = await stored.reload();
      if (latest === undefined) return false;
      const merged = mergeChanges(typed.before, typed.edits, read(latest));
      if (merged.conflicts.length > 0 && !(await confirm(overwriteQuestion))) return false;
      formToSave = merged.form;
    }
    const answer = await save(formToSave);
    if (answer === false) return false;
    setLastSaved({ edits: typed.edits, record: latest });
    setTyped((now) => (now === typed ? untouched : now));
    return answer;
  };
  const saving = useAction(send, { creates: isNew, ...actionOptions, blocksPage: true });

  const isChanged =
    isRead && (Object.keys(typed.edits) as (keyof Form)[]).some((name) => typed.edits[name] !== saved[name]);
  useUnsavedChanges(unsaved !== '' && (isChanged || isUploading), unsaved);

  const submit = () => {
    if (!isRead) return stored.isLoading ? undefined : stored.reload();
    setFailedChecks(firstProblem ? failedChecks + 1 : 0);
    if (firstProblem) return showToast(firstProblem);
    return void saving.run();
  };

  /** To change a list, pass a function, which gets the latest form: `change(({ rows }) => ({ rows: [...rows, row] }))`. */
  const change = (edit: Partial<Form> | ((form: Form) => Partial<Form>)) =>
    setTyped(({ edits, before }) => {
      const fields = typeof edit === 'function' ? edit({ ...saved, ...edits }) : edit;
      return { edits: { ...edits, ...fields }, before: { ...pick(saved, fields), ...before } };
    });

  return {
    /** For `Loaded`, around the fields: shows them once the record has loaded, for a new record at once. */
    record: { ...stored, data: isRead ? form : undefined, ...(isGone && { hasFailed: true, refusal: GONE }) },
    form,
    change,
    /** The props for the `TextItem` of a field: `<TextItem title="姓名" {...text('name')} />`. */
    text: <Name extends TextField<Form>>(name: Name) => ({
      value: form[name] as string,
      problem: problems[name],
      onChangeText: (typed: string) => change({ [name]: typed } as Partial<Form>),
    }),
    submit,
    /** Call it before any other decision on the same record (see `isDecision`). */
    checkUnchanged: checkStored,
    isBusy: saving.isBusy,
    /** Whether there are unsaved changes. */
    isChanged,
    /** The problem of each field, once `submit` has found any. Each disappears when its field is right. */
    problems,
  };
}

/** `edits`: the fields that the user has changed. `before`: the values that they had before that. */
type Typed<Form> = { edits: Partial<Form>; before: Partial<Form> };

const untouched = { edits: {}, before: {} };

const pick = <Form extends object>(form: Form, fields: Partial<Form>) =>
  Object.fromEntries(Object.keys(fields).map((name) => [name, form[name as keyof Form]])) as Partial<Form>;

/** Leaves out fields without a stored value: they start as in a new record. */
const withoutMissing = <Form extends object>(fields: Partial<Form> = {}) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null)) as Partial<Form>;
