import type { FormField, FormOption, FormWidgetType } from './formSchema';

type Props = NonNullable<FormField['props']>;
type Label = string | number | undefined;

/** An answer as one line of text, or undefined if there is nothing to show. */
export const getLabel = (value: unknown, { widget, props }: FormField): Label =>
  Object.hasOwn(labels, widget) ? labels[widget](value, props ?? {}) : '-';

const isFilled = (value: unknown): value is unknown[] => Array.isArray(value) && value.length > 0;

const getText = (value: unknown): Label => (typeof value === 'string' || typeof value === 'number' ? value : undefined);

const getCount = (unit: string) => (value: unknown) => (isFilled(value) ? value.length + unit : '-');

const fieldOf = (record: unknown, key: string) =>
  getText((record as Record<string, unknown> | null | undefined)?.[key]) || '';

/** Returns the field `key` of a record, or of each record in a list. */
const getField = (key: string) => (value: unknown) =>
  isFilled(value) ? value.map((item) => fieldOf(item, key)).join('，') : fieldOf(value, key) || '-';

const getOptions = (value: unknown, { options }: Props) =>
  isFilled(value) ? findLabels(value, options).join('，') : getField('name')(value);

/** The label of each value's option, "" for a value without an option. */
export const findLabels = (values: unknown, options?: readonly FormOption[] | null) =>
  isFilled(values) && options?.length
    ? values.map((value) => options.find((option) => option.value === value)?.label ?? '')
    : [];

const labels: Record<FormWidgetType, (value: unknown, props: Props) => Label> = {
  input: getText,
  textArea: getText,
  inputNumber: getText,
  amountNumber: getText,
  phoneNumber: getText,
  richText: getText,
  rate: getText,
  stepper: getText,
  datePicker: getText,
  image: getCount('张图片'),
  video: getCount('个视频'),
  attachment: getCount('个附件'),
  signature: (value) => (value ? '已签名' : '-'),
  slider: (value) => (isFilled(value) ? value.join(' - ') : getText(value)),
  checkbox: getOptions,
  checkboxes: getOptions,
  selector: getOptions,
  switch: (value, { checkedText, uncheckedText }) => (value ? checkedText || '是' : uncheckedText || '否'),
  address: (value) => (isFilled(value) ? value.map((item) => fieldOf(item, 'label')).join(' - ') : undefined),
  radio: (value, { options }) => options?.find((option) => option.value === value)?.label,
  picker: (value, { options }) => (options?.length ? findLabels(value, options).join('-') || '-' : undefined),
  student: getField('studentName'),
  teacher: getField('name'),
  class: getField('name'),
  department: getField('name'),
  // A summary shows the fields in these instead.
  group: () => '-',
  card: () => '-',
  cardList: () => '-',
};
