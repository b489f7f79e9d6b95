import type { World } from '../../../core/world.ts';
import { lineIcon } from '../../../site/lineIcon.ts';
import { scriptTag } from '../../../site/page.ts';
import { sentForm, type Target } from '../../../site/sentForm.ts';
import { formStyle } from './style.ts';

/** A form of rows and single fields that is sent as one record. */
export const rowsForm = (world: World, target: Target, button: string, content: string) => `
<style>
  ${formStyle}
  [data-rows] li { display: grid; grid-template-columns: 1fr 72px 56px; align-items: center; gap: 8px; margin-bottom: 12px; padding: 12px; border-radius: 8px; background: #f6f8fc; }
  select[name=widget], select:nth-last-child(2) { grid-column: span 2; }
  .tools { display: flex; }
  .tools button { width: 28px; height: 32px; padding: 7px 4px; background: none; color: #8a93a6; }
  li:first-child [value=up] { visibility: hidden; }
  svg { display: block; }
</style>
${sentForm(target, button, content)}
${scriptTag(world, 'form/rows')}`;

/** Rows that the user can add, remove and move up, sent as a list of records called `name`. `row` renders one of them. */
export function rowsHtml<Row>(name: string, add: string, rows: Row[], row: (values?: Row) => string) {
  const entry = (values?: Row) => `<li>${row(values)}<span class="tools">
    <button type="button" value="up" aria-label="上移">${lineIcon('arrow-up')}</button>
    <button type="button" value="remove" aria-label="删除">${lineIcon('trash')}</button>
  </span></li>`;
  return `
<div data-rows="${name}">
  <ol>${rows.map(entry).join('')}</ol>
  <template>${entry()}</template>
  <button type="button" value="add">＋ ${add}</button>
</div>`;
}
