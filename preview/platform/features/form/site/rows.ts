import { lineIcon } from '../../../site/lineIcon.ts';

/**
 * A list of which the designer sends each row as a record, under `name`: rows are added, removed and moved up. `row`
 * draws one, or an empty one.
 */
export const rowsHtml = <Row>(name: string, add: string, rows: Row[], row: (values?: Row) => string) => {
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
};
