import type { Id } from '#/services/serviceAddresses';

// What the school's own forms and its approvals are made of. Their pages are designed and drawn by the mobile site.

export type FormWidgetType =
  | 'input'
  | 'textArea'
  | 'inputNumber'
  | 'amountNumber'
  | 'phoneNumber'
  | 'richText'
  | 'rate'
  | 'stepper'
  | 'datePicker'
  | 'image'
  | 'video'
  | 'attachment'
  | 'signature'
  | 'slider'
  | 'checkbox'
  | 'checkboxes'
  | 'selector'
  | 'switch'
  | 'address'
  | 'radio'
  | 'picker'
  | 'student'
  | 'teacher'
  | 'class'
  | 'department'
  | 'group'
  | 'card'
  | 'cardList';

export type FormOption = { label: string; value: Id };

export type FormField = {
  title?: string;
  widget: FormWidgetType;
  /** Its place among the others, 0 where it is missing. */
  order?: number;
  placeholder?: string;
  /** Null, as all that it holds, where nothing is set. */
  props?: { options?: FormOption[] | null; checkedText?: string | null; uncheckedText?: string | null } | null;
  /** What a group or a card holds; null where that is nothing. */
  properties?: FormFields | null;
  /** What each row of a list of cards is like. */
  items?: FormField;
  /** Summaries leave the field out. */
  'x-hidden'?: boolean;
};

export type FormFields = Record<string, FormField>;

/** `properties`: null or missing where nothing is asked. */
export type FormSchema = { properties?: FormFields | null };

/** The answers, by the keys of their fields; those to a group are a record of their own. */
export type FormValues = Record<string, unknown>;
