import type { Id } from '#/services/serviceAddresses';

// The structure of the school's own forms and approvals. The mobile site designs and renders their pages.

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
  /** The field's position in the form; 0 if missing. */
  order?: number;
  placeholder?: string;
  /** Null if nothing is set. Each value in it is also null if it isn't set. */
  props?: { options?: FormOption[] | null; checkedText?: string | null; uncheckedText?: string | null } | null;
  /** The fields in a group or a card; null if there are none. */
  properties?: FormFields | null;
  /** The structure of each row in a `cardList`. */
  items?: FormField;
  /** Summaries leave the field out. */
  'x-hidden'?: boolean;
};

export type FormFields = Record<string, FormField>;

/** `properties` is null or missing if the form has no fields. */
export type FormSchema = { properties?: FormFields | null };

/** The answers by the keys of their fields. The answers in a group are a record of their own. */
export type FormValues = Record<string, unknown>;
