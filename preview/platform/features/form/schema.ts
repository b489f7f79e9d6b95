import { randomUUID } from 'node:crypto';
import type { FormField, FormValues, FormWidgetType } from '../../../../src/components/designedForms/formSchema.ts';
import { date, list, mobile, number, optional, type Field as Reader, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';

/** One question of a form, and whether it must be answered. */
export type Field = FormField & { required?: boolean };
export type Schema = { properties: Record<string, Field> };

type Kind = { label: string; hasOptions?: boolean; answer: (field: Field) => Reader<unknown> };

/** The types of questions, and how the answer to each is read. */
export const kinds = {
  input: { label: '单行文字', answer: ({ title = '' }) => text(title, 100) },
  textArea: { label: '多行文字', answer: ({ title = '' }) => text(title, 1000) },
  inputNumber: { label: '数字', answer: ({ title = '' }) => number(title) },
  amountNumber: { label: '金额', answer: ({ title = '' }) => number(title, 0) },
  phoneNumber: { label: '手机号码', answer: ({ title = '' }) => mobile(title) },
  datePicker: { label: '日期', answer: ({ title = '' }) => date(title) },
  radio: { label: '单选', hasOptions: true, answer: (field) => option(field) },
  checkboxes: { label: '多选', hasOptions: true, answer: (field) => listOf(field, option(field)) },
  switch: { label: '是或否', answer: () => (value) => value === true },
  image: { label: '图片', answer: (field) => listOf(field, file) },
  attachment: { label: '文件', answer: (field) => listOf(field, file) },
} satisfies Partial<Record<FormWidgetType, Kind>>;

export type Widget = keyof typeof kinds;

export const kindOf = ({ widget }: Pick<Field, 'widget'>): Kind => kinds[widget as Widget];

const option = ({ title, props }: Field): Reader<unknown> => {
  const values = props?.options?.map(({ value }) => value) ?? [];
  return (value) => values.find((one) => one === value) ?? refuse(400, `请选择${title}`);
};

/** An empty list counts as no answer. */
const listOf =
  ({ title = '' }: Field, entry: Reader<unknown>) =>
  (value: unknown) => {
    const entries = list(title, entry)(value);
    return entries.length > 0 ? entries : undefined;
  };

export const webAddress: Reader<string> = (value) => {
  const address = text('文件')(value);
  return /^https?:\/\//.test(address) ? address : refuse(400, '文件地址不正确');
};

const file = record({ name: text('文件名', 200), url: webAddress });

/** Reads the answers to a form, and checks each by its question. */
export function readAnswers({ properties }: Schema, answers: unknown): FormValues {
  // The form was changed while the user filled it in. Refused, because answers to removed questions would be lost silently.
  const isLost = Object.keys({ ...(answers as object) }).some((key) => !Object.hasOwn(properties, key));
  if (isLost) refuse(400, '表单内容已更改，请重新打开后填写');
  const questions = Object.entries(properties).map(([key, field]) => {
    const answer = optional(kindOf(field).answer(field));
    return [
      key,
      (value: unknown) => answer(value) ?? (field.required ? refuse(400, `请填写${field.title}`) : undefined),
    ];
  });
  return read(answers, Object.fromEntries(questions));
}

/** A question as the designer sends it. Its key stays the same when the form is changed, so that earlier answers still fit. */
export type Question = {
  key?: string;
  title: string;
  widget: Widget;
  required?: boolean;
  placeholder?: string;
  options?: string[];
};

const question = {
  key: optional(text('字段', 40)),
  title: text('每一项的名称', 20),
  widget: (value: unknown) => (Object.hasOwn(kinds, String(value)) ? (value as Widget) : refuse(400, '没有这种字段')),
  required: (value: unknown) => value === true,
  placeholder: optional(text('提示', 50), ''),
  options: optional(list('选项', text('选项', 30)), []),
};

export function readQuestions(input: Question[] | unknown): Schema {
  const questions = list('表单内容', record(question))(input);
  if (questions.length === 0) refuse(400, '请至少添加一项内容');
  return {
    properties: Object.fromEntries(
      questions.map(({ key = randomUUID(), options, ...field }, order): [string, Field] => {
        if (!kindOf(field).hasOptions) return [key, { ...field, order }];
        if (options.length === 0) refuse(400, `请填写“${field.title}”的选项`);
        return [key, { ...field, order, props: { options: options.map((label) => ({ label, value: label })) } }];
      }),
    ),
  };
}
