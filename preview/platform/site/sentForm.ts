import { escapeHtml } from './escapeHtml.ts';

/**
 * Where a page's form goes: the route of the API, what is sent beside its fields, and what the app is told when it is
 * there, and when it has been changed.
 */
export type Target = { method: 'post' | 'put'; path: string; record?: object; done: object; changed?: object };

/** A form with the button that sends it; the page's script does so by `sendsRecord`. */
export const sentForm = ({ method, path, record = {}, done, changed }: Target, button: string, content: string) => `
<form novalidate data-method="${method}" data-path="${path}" data-record="${json(record)}" data-done="${json(done)}"
  ${changed ? `data-changed="${json(changed)}"` : ''}>
  ${content}
  <div class="foot"><output></output><button>${button}</button></div>
</form>`;

const json = (value: object) => escapeHtml(JSON.stringify(value));
