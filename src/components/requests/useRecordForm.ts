import { useEffect, useState } from 'react';
import { showFirstProblem, toast } from '#/kit';
import type { Question } from '#/services/question';
import { type Course, useAction } from './useAction';
import { useRequest } from './useRequest';

type Problems<Form> = Partial<Record<keyof Form, string>>;

type TextField<Form> = { [Name in keyof Form]-?: Form[Name] extends string ? Name : never }[keyof Form];

type Options<Form extends object, Answer, Args extends unknown[], Stored> = Omit<Course<Answer>, 'holds'> & {
  /** What a new record starts with. */
  empty: Form;
  /** The stored record: the question that reads it, and what the form takes from it. Left out for a new one. */
  record?: { question: Question<Args, Stored>; args: NoInfer<Args>; read: (stored: NoInfer<Stored>) => Partial<Form> };
  /** What is missing or wrong, in words for the user: the first problem, or one for each field (see `problems`). */
  check?: (form: Form) => string | Problems<Form> | undefined;
  save: (form: Form) => Promise<Answer | false>;
};

/** What a new record is read by: it is never asked. */
const nothing = Object.assign(async () => {}, { id: 0 });

/**
 * A form that edits a record. It can't be saved before the record has been read: until then `submit` reads it again.
 * What the user has typed lies over the record, so that a reload never wipes it.
 */
export function useRecordForm<Form extends object, Answer, Args extends unknown[], Stored>(
  options: Options<Form, Answer, Args, Stored>,
) {
  const { empty, record, check, save, ...course } = options;
  const isNew = record === undefined;
  const question = (isNew ? nothing : record.question) as Question<unknown[], Stored>;
  const stored = useRequest(question, record?.args ?? [], { when: !isNew, isEdited: true });
  const [edits, setEdits] = useState<Partial<Form>>({});
  const [savedEdits, setSavedEdits] = useState(edits);
  // How often it was refused since the last time that nothing was wrong.
  const [refusals, setRefusals] = useState(0);
  useEffect(() => {
    if (refusals > 0) showFirstProblem();
  }, [refusals]);

  const isRead = isNew || stored.data !== undefined;
  const saved = { ...empty, ...(stored.data && known(record?.read(stored.data))), ...savedEdits };
  const form = { ...saved, ...edits };
  const found = check?.(form);
  const problems: Problems<Form> = refusals > 0 && typeof found === 'object' ? found : {};
  const firstProblem = typeof found === 'object' ? Object.values<string | undefined>(found).find(Boolean) : found;

  const send = async () => {
    const answer = await save(form);
    if (answer !== false) setSavedEdits(edits);
    return answer;
  };
  const saving = useAction(send, { ...course, holds: true });

  const submit = () => {
    if (!isRead) return stored.isLoading ? undefined : stored.reload();
    setRefusals(firstProblem ? refusals + 1 : 0);
    if (firstProblem) return toast.middle(firstProblem);
    return void saving.run();
  };

  /** A list is changed by a function, which gets it as it is by then: `change(({ rows }) => ({ rows: [...rows, row] }))`. */
  const change = (edit: Partial<Form> | ((form: Form) => Partial<Form>)) =>
    setEdits((before) => ({ ...before, ...(typeof edit === 'function' ? edit({ ...saved, ...before }) : edit) }));

  return {
    /** For `Loaded`, around the fields: they wait for what is stored. A new record is there at once. */
    record: { ...stored, data: isRead ? form : undefined },
    form,
    change,
    /** What a `TextItem` needs of its field: `<TextItem title="姓名" {...text('name')} />`. */
    text: <Name extends TextField<Form>>(name: Name) => ({
      value: form[name] as string,
      problem: problems[name],
      onChangeText: (typed: string) => change({ [name]: typed } as Partial<Form>),
    }),
    submit,
    isBusy: saving.isBusy,
    /** Holds something that has not been saved: for `useUnsavedChanges`. */
    isChanged: (Object.keys(edits) as (keyof Form)[]).some((name) => edits[name] !== saved[name]),
    /** By field, from a refused `submit` on; each goes when its field is right. */
    problems,
  };
}

/** A field that the platform doesn't know starts as in a new record. */
const known = <Form extends object>(fields: Partial<Form> = {}) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null)) as Partial<Form>;
