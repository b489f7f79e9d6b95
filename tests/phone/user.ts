// What a user does with the phone.
import type { Phone } from './phone.ts';
import { allViews, type ViewNode } from './views.ts';

/** Presses the newest control that bears these words; false where there is none. */
export function press(phone: Phone, words: string) {
  const control = [...allViews(phone.views)].findLast((view) => view.props.onClick && says(view, words));
  if (control) phone.hear(control.handle, 'topClick', { target: control.tag });
  return control !== undefined;
}

/** One inside another is the one that is meant. */
const says = ({ props, children }: ViewNode, words: string): boolean =>
  props.text === words || props.accessibilityLabel === words || children.some((child) => says(child, words));

/** Types into the field of a page that searches. */
export function write(phone: Phone, text: string) {
  const field = newestField(phone);
  if (field) phone.type(field, () => text);
}

/** Says that all is typed. */
export function submit(phone: Phone, text: string) {
  const field = newestField(phone);
  if (field) phone.hear(field.handle, 'topSubmitEditing', { target: field.tag, text });
}

const newestField = (phone: Phone) => [...allViews(phone.views)].findLast(({ name }) => name.includes('TextInput'));

/** Begins a word with a Chinese keyboard in each field that takes one: the letters stay until characters take their place. */
export async function spell(phone: Phone) {
  const fields = [...allViews(phone.views)].filter(
    ({ name, props }) => name.includes('TextInput') && props.editable !== false && !props.keyboardType,
  );
  phone.isSpelling = true;
  for (const letter of fields.length > 0 ? 'nihao' : '') {
    for (const field of fields) phone.type(field, (text) => text + letter);
    await new Promise((done) => setTimeout(done, 50));
  }
  phone.isSpelling = false;
}
