import { escapeHtml } from './escapeHtml.ts';

/**
 * Where a page's form is sent: the API route, the data sent in addition to its fields, and what the app is told when the form
 * has been sent (`done`) and when the user has edited it (`changed`).
 */
export type Target = { method: 'post' | 'put'; path: string; record?: object; done: object; changed?: object };

/** A form with its submit button. The page's script sends it with `sendOnSubmit`. */
export const sentForm = ({ method, path, record = {}, done, changed }: Target, button: string, content: string) => `
<form novalidate data-method="${method}" data-path="${path}" data-record="${json(record)}" data-done="${json(done)}"
  ${changed ? `data-changed="${json(changed)}"` : ''}>
  ${content}
  <div class="foot"><output></output><button>${button}</button></div>
</form>`;

const json = (value: object) => escapeHtml(JSON.stringify(value));
