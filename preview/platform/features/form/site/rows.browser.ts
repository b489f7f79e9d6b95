/*
 * Runs a form of rows in the browser: it gathers the record to send and handles the buttons that
 * add, remove and move rows. Typing and row buttons both lead to the form's input event, which
 * sets isChanged and may notify the app. That flag decides whether going back opens the dialog
 * first.
 */
import { tellApp } from '../../../site/browser/app.ts';
import { sendOnSubmit } from '../../../site/browser/sentForm.ts';

type Control = HTMLInputElement | HTMLSelectElement;

const form = document.querySelector('form') as HTMLFormElement;
const dialog = document.querySelector('dialog');
let isChanged = false;

const readControl = (control: Control) => {
  if (control.type === 'checkbox') return (control as HTMLInputElement).checked;
  // A control marked with data-list gives a list, split at Western and Chinese commas without
  // empty entries: "a，b, " becomes ['a', 'b'].
  if (!('list' in control.dataset)) return control.value;
  return control.value
    .split(/[,，]/)
    .map((entry) => entry.trim())
    .filter(Boolean);
};

const recordOf = (controls: Control[]) =>
  Object.fromEntries(controls.map((control) => [control.name, readControl(control)]));
const controlsIn = (part: Element) => [...part.querySelectorAll<Control>('[name]')];

// Controls inside rows are left out of the first part, because their names recur in each row and
// would overwrite one another. The blank row isn't sent, since querySelectorAll doesn't look into
// a template's content.
sendOnSubmit(form, () => ({
  ...recordOf(controlsIn(form).filter((control) => !control.closest('[data-rows]'))),
  ...Object.fromEntries(
    [...form.querySelectorAll<HTMLElement>('[data-rows]')].map((rows) => [
      rows.dataset.rows,
      [...rows.querySelectorAll('li')].map((row) => recordOf(controlsIn(row))),
    ]),
  ),
}));

const change = () => form.dispatchEvent(new Event('input'));

/** What each button does that doesn't submit the form, by the button's value. */
const actions: Record<string, (button: HTMLButtonElement) => void> = {
  add(button) {
    const rows = button.closest('[data-rows]');
    const template = rows?.querySelector('template');
    if (template) rows?.querySelector('ol')?.append(template.content.cloneNode(true));
    rows?.querySelector<HTMLElement>('li:last-child :is(input:not([type=hidden]), select)')?.focus();
    change();
  },
  remove(button) {
    button.closest('li')?.remove();
    change();
  },
  up(button) {
    // Moves the existing element, so typed values survive. The first row has no predecessor and
    // stays.
    const row = button.closest('li');
    if (row) row.previousElementSibling?.before(row);
    change();
  },
  back: () => (isChanged ? dialog?.showModal() : tellApp({ goBack: 1 })),
  stay: () => dialog?.close(),
  leave: () => tellApp({ goBack: 1 }),
};

form.addEventListener('click', ({ target }) => {
  const button = (target as Element).closest('button');
  if (button) actions[button.value]?.(button);
});
form.addEventListener('input', () => {
  isChanged = true;
  if (form.dataset.changed) tellApp(JSON.parse(form.dataset.changed));
});
