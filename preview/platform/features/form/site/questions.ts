/*
 * Turns a schema into HTML, one block per property, with earlier answers as initial values.
 * questionHtml picks a control from a table by the field's widget and wraps it with its title.
 * Most controls come from the small factories line, choices and files, which fix the attributes
 * first and take the question later. The key and widget are also written as data attributes on
 * each block, where a script can find them.
 */
import type { FormValues } from '../../../../../src/components/designedForms/formSchema.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import type { Field, Schema, Widget } from '../schema.ts';

/** The questions of a form as input fields, filled with earlier answers. */
export const questionsHtml = ({ properties }: Schema, answers: FormValues = {}) => `
<style>
  .question { margin-bottom: 20px; }
  .question:last-child { margin: 0; }
  label[for], legend { margin-bottom: 6px; padding: 0; color: #333; font-size: 15px; font-weight: 600; }
  b { color: #e34d59; }
  .choices { display: flex; flex-wrap: wrap; gap: 8px 20px; }
  .files { display: grid; grid-template-columns: minmax(0, 1fr); gap: 8px; }
  .files li { display: flex; align-items: center; gap: 8px; font-size: 14px; }
  .files img { width: 48px; height: 48px; border-radius: 6px; object-fit: cover; }
  .files span { flex: 1; overflow: hidden; text-overflow: ellipsis; white-space: nowrap; }
  .files button { padding: 2px 10px; }
  .add { display: inline-block; margin-top: 8px; padding: 8px 16px; border: 1px dashed var(--main); border-radius: 8px; color: var(--accent); }
  .add input { position: absolute; opacity: 0; width: 1px; }
</style>
<section>${Object.entries(properties)
  .map(([key, field]) => questionHtml(key, field, answers[key]))
  .join('')}</section>`;

function questionHtml(key: string, field: Field, answer: unknown) {
  const title = escapeHtml(field.title ?? '') + (field.required ? ' <b>*</b>' : '');
  // The key is escaped once here, so the controls insert it as it is. Titles, answers and option
  // labels are escaped where they are inserted.
  const control = controls[field.widget as Widget](escapeHtml(key), field, answer);
  const tag = `data-question="${escapeHtml(key)}" data-widget="${field.widget}" class="question"`;
  // A control that starts with input or textarea is a single element whose id is the key, so a
  // label can point to it. Groups of choices and files have no such element and get a fieldset
  // with a legend. The test looks at the very first character, so a single control must not begin
  // with white space.
  return /^<(input|textarea)/.test(control)
    ? `<div ${tag}><label for="${escapeHtml(key)}">${title}</label>${control}</div>`
    : `<fieldset ${tag}><legend>${title}</legend>${control}</fieldset>`;
}

type Control = (key: string, field: Field, answer: unknown) => string;

const hint = ({ placeholder = '' }: Field) => `placeholder="${escapeHtml(placeholder)}"`;
const line =
  (attributes: string): Control =>
  (key, field, answer = '') =>
    `<input id="${key}" ${attributes} value="${escapeHtml(String(answer))}" ${hint(field)}>`;

const choices =
  (type: 'radio' | 'checkbox'): Control =>
  (key, { props }, answer) => {
    // Makes one answer and a list of answers alike: 'a' becomes ['a'], and ['a', 'b'] stays as it
    // is. The comparison below is strict, so an answer '1' doesn't check an option whose value is
    // 1.
    const chosen = [answer].flat();
    const options = props?.options?.map(({ label, value }) => {
      const checked = chosen.includes(value) ? 'checked' : '';
      return `<label><input type="${type}" name="${key}" value="${escapeHtml(String(value))}" ${checked}>${escapeHtml(label)}</label>`;
    });
    return `<div class="choices">${options?.join('')}</div>`;
  };

const files =
  (add: string, accept: string): Control =>
  (_, __, answer) => {
    // The stored files are only handed over as JSON in data-files; the list itself starts empty.
    // Escaping is needed because the quotes in the JSON would end the attribute.
    const stored = (answer ?? []) as { name: string; url: string }[];
    return `
<ul class="files" data-files="${escapeHtml(JSON.stringify(stored))}"></ul>
<label class="add">${add}<input type="file" multiple accept="${accept}"></label>`;
  };

const controls: Record<Widget, Control> = {
  input: line('maxlength="100"'),
  inputNumber: line('type="number" step="any" inputmode="decimal"'),
  amountNumber: line('type="number" step="0.01" min="0" inputmode="decimal"'),
  phoneNumber: line('type="tel" maxlength="11"'),
  datePicker: line('type="date"'),
  textArea: (key, field, answer = '') =>
    `<textarea id="${key}" maxlength="1000" ${hint(field)}>${escapeHtml(String(answer))}</textarea>`,
  radio: choices('radio'),
  checkboxes: choices('checkbox'),
  // Only an answer of exactly true checks the box; a missing answer counts as off.
  switch: (key, _, answer) =>
    `<div class="choices"><label><input type="checkbox" name="${key}" ${answer === true ? 'checked' : ''}>是</label></div>`,
  image: files('添加图片', 'image/*'),
  attachment: files('添加文件', ''),
};
