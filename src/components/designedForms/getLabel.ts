import type { FormField, FormOption, FormWidgetType } from './formSchema';

type Props = NonNullable<FormField['props']>;
type Label = string | number | undefined;

/** An answer as one line of text, or undefined if there is nothing to show. */
export const getLabel = (value: unknown, { widget, props }: FormField): Label =>
  Object.hasOwn(labels, widget) ? labels[widget](value, props ?? {}) : '-';

const isFilled = (value: unknown): value is unknown[] => Array.isArray(value) && value.length > 0;

const asWritten = (value: unknown): Label =>
  typeof value === 'string' || typeof value === 'number' ? value : undefined;

const counted = (unit: string) => (value: unknown) => (isFilled(value) ? value.length + unit : '-');

const fieldOf = (record: unknown, key: string) =>
  asWritten((record as Record<string, unknown> | null | undefined)?.[key]) || '';

/** Shows a record, or each record of a list, by its field `key`. */
const named = (key: string) => (value: unknown) =>
  isFilled(value) ? value.map((one) => fieldOf(one, key)).join('，') : fieldOf(value, key) || '-';

const chosen = (value: unknown, { options }: Props) =>
  isFilled(value) ? findLabels(value, options).join('，') : named('name')(value);

/** The label of each value's option, "" for a value without an option. */
export const findLabels = (values: unknown, options?: readonly FormOption[] | null) =>
  isFilled(values) && options?.length
    ? values.map((value) => options.find((option) => option.value === value)?.label ?? '')
    : [];

const labels: Record<FormWidgetType, (value: unknown, props: Props) => Label> = {
  input: asWritten,
  textArea: asWritten,
  inputNumber: asWritten,
  amountNumber: asWritten,
  phoneNumber: asWritten,
  richText: asWritten,
  rate: asWritten,
  stepper: asWritten,
  datePicker: asWritten,
  image: counted('张图片'),
  video: counted('个视频'),
  attachment: counted('个附件'),
  signature: (value) => (value ? '已签名' : '-'),
  slider: (value) => (isFilled(value) ? value.join(' - ') : asWritten(value)),
  checkbox: chosen,
  checkboxes: chosen,
  selector: chosen,
  switch: (value, { checkedText, uncheckedText }) => (value ? checkedText || '是' : uncheckedText || '否'),
  address: (value) => (isFilled(value) ? value.map((one) => fieldOf(one, 'label')).join(' - ') : undefined),
  radio: (value, { options }) => options?.find((option) => option.value === value)?.label,
  picker: (value, { options }) => (options?.length ? findLabels(value, options).join('-') || '-' : undefined),
  student: named('studentName'),
  teacher: named('name'),
  class: named('name'),
  department: named('name'),
  // A summary shows the fields in these instead.
  group: () => '-',
  card: () => '-',
  cardList: () => '-',
};
