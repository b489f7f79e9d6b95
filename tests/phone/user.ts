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
  tellField(phone, 'topChange', text);
}

/** Says that all is typed. */
export function submit(phone: Phone, text: string) {
  tellField(phone, 'topSubmitEditing', text);
}

function tellField(phone: Phone, event: string, text: string) {
  const field = [...allViews(phone.views)].findLast(({ name }) => name.includes('TextInput'));
  if (field) phone.hear(field.handle, event, { target: field.tag, text, eventCount: 1 });
}
