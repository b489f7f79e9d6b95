/*
 * Renders submitted answers as a read-only list of questions and answers. It goes through the
 * questions of the schema, not through the answers, so unanswered questions appear too, and an
 * answer whose key is not in the schema is left out. Titles, texts and file addresses are escaped
 * before they enter the HTML.
 */
import type { FormValues } from '../../../../../src/components/designedForms/formSchema.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import type { Schema } from '../schema.ts';

type File = { name: string; url: string };

/** The answers to a form, read-only. */
export const answersHtml = ({ properties }: Schema, answers: FormValues) => `
<style>
  dl { display: grid; grid-template-columns: 6em 1fr; gap: 12px; margin: 0; }
  dt { color: #8a93a6; overflow-wrap: anywhere; }
  dd { margin: 0; overflow-wrap: anywhere; white-space: pre-line; }
  dd img, .attached img { width: 72px; height: 72px; margin: 0 8px 0 0; border-radius: 8px; object-fit: cover; }
  a { display: block; width: fit-content; color: var(--accent); }
  a:not(:first-child) { margin-top: 8px; }
</style>
<section><dl>${Object.entries(properties)
  .map(
    ([key, { title = '', widget }]) =>
      `<dt>${escapeHtml(title)}</dt><dd>${answerHtml(answers[key], widget === 'image')}</dd>`,
  )
  .join('')}</dl></section>`;

function answerHtml(answer: unknown, isPicture: boolean): string {
  // Must precede the conversion to text, which would print "undefined". A switch that is off is
  // false, not undefined, and reads 否.
  if (answer === undefined) return '-';
  if (typeof answer === 'boolean') return answer ? '是' : '否';
  if (!Array.isArray(answer)) return escapeHtml(String(answer));
  // A list of strings holds chosen options; otherwise its entries are files.
  return typeof answer[0] === 'string' ? escapeHtml(answer.join('，')) : filesHtml(answer, isPicture);
}

export const filesHtml = (files: File[], isPicture: boolean) =>
  files
    .map(({ name, url }) =>
      isPicture
        ? `<img src="${escapeHtml(url)}" alt="${escapeHtml(name)}">`
        : `<a href="${escapeHtml(url)}" target="_blank" rel="noreferrer">${escapeHtml(name)}</a>`,
    )
    .join('');
