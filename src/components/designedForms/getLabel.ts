import type { FormField, FormOption, FormWidgetType } from './formSchema';

type Props = NonNullable<FormField['props']>;
type Label = string | number | undefined;

/** An answer in one line; nothing where there is nothing to say. */
export const getLabel = (value: unknown, { widget, props }: FormField): Label =>
  Object.hasOwn(labels, widget) ? labels[widget](value, props ?? {}) : '-';

const isFilled = (value: unknown): value is unknown[] => Array.isArray(value) && value.length > 0;

const asWritten = (value: unknown): Label =>
  typeof value === 'string' || typeof value === 'number' ? value : undefined;

const counted = (unit: string) => (value: unknown) => (isFilled(value) ? value.length + unit : '-');

const fieldOf = (record: unknown, key: string) =>
  asWritten((record as Record<string, unknown> | null | undefined)?.[key]) || '';

/** One record, or a list of them, by the names that they have under `key`. */
const named = (key: string) => (value: unknown) =>
  isFilled(value) ? value.map((one) => fieldOf(one, key)).join('，') : fieldOf(value, key) || '-';

const chosen = (value: unknown, { options }: Props) =>
  isFilled(value) ? findLabels(value, options).join('，') : named('name')(value);

/** For each value the label of its option, "" where it has none. */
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
  // A summary shows what these hold.
  group: () => '-',
  card: () => '-',
  cardList: () => '-',
};
