/*
 * Builds the form section for a process, used both when designing an approval and when configuring
 * a business process. Its field names are those that readProcess reads from the body.
 */
import type { World } from '../../../core/world.ts';
import { school } from '../../../school/school.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { rowsHtml } from '../../form/site/rows.ts';
import type { Process, Step } from '../records.ts';

/** Fields to choose who decides, in which order, and who gets a copy. */
export function processHtml(world: World, { steps = [], copyTo = [], isSigned }: Partial<Process> = {}) {
  const staff = [...school(world).staff.values()];
  // Without a staffId no option is selected, so the browser shows the first one, whose value is
  // empty. This serves rows that have no person yet.
  const colleague = (staffId?: number) => `
<select name="staffId" aria-label="教职工"><option value="">请选择</option>${staff
    .map(({ id, name }) => `<option value="${id}" ${id === staffId ? 'selected' : ''}>${escapeHtml(name)}</option>`)
    .join('')}</select>`;
  const step = ({ staffId, isTask }: Partial<Step> = {}) =>
    `${colleague(staffId)}<label><input type="checkbox" name="isTask" ${isTask ? 'checked' : ''}>需办理</label>`;
  return `
<section><h2>依次审批</h2>${rowsHtml('steps', '添加审批人', steps, step)}</section>
<section><h2>抄送</h2>${rowsHtml(
    'copyTo',
    '添加抄送人',
    copyTo.map((staffId) => ({ staffId })),
    (row) => colleague(row?.staffId),
  )}</section>
<section><label><input type="checkbox" name="isSigned" ${isSigned ? 'checked' : ''}>同意时需要手写签名</label></section>`;
}
