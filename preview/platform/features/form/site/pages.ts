/*
 * Maps the paths of the form pages to functions that read the query, look up the form or
 * submission and return a whole page as HTML. Access is settled in the lookups: designing asks for
 * a manager, reading a submission goes through findSubmission and changing one through
 * findOwnSubmission. The pages store nothing themselves; they carry the method and path of the API
 * request that will.
 */
import { moment } from '../../../core/calendar.ts';
import { id, optional, read } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { type PageTable, sitePage } from '../../../site/page.ts';
import { checkManager, findForm } from '../forms.ts';
import type { Form } from '../records.ts';
import { findOwnSubmission, findSubmission } from '../submissions.ts';
import { templates } from '../templates.ts';
import { answersHtml } from './answers.ts';
import { designerPage } from './designer.ts';
import { fillInPage, previewPage } from './fillIn.ts';
import { formStyle } from './style.ts';

const API = '/v1/affairs/customform';

/** A submission. The page shows the form's name and the author, because the screen around it doesn't. */
const submissionPage: PageTable[string] = (visit) => {
  const { submitId } = read(visit.query, { submitId: id('提交') });
  // The schema comes from the submission, not from the form, so the answers are rendered against
  // the questions they were stored with.
  const { instanceId, userName, time, schema, answers } = findSubmission(visit, submitId);
  const { instanceName } = findForm(visit.world, instanceId);
  const about = `${userName} 提交于 ${moment(time).format('YYYY-MM-DD HH:mm')}`;
  const head = `<h1>${escapeHtml(instanceName)}</h1><p class="about">${escapeHtml(about)}</p>`;
  return sitePage(visit.world, instanceName, `<style>${formStyle}</style>${head}${answersHtml(schema, answers)}`);
};

/** The pages on which the school's own forms are designed, filled in and read. */
export const formPages: PageTable = {
  '/form/create': (visit) => {
    checkManager(visit);
    const { instanceId, templateId } = read(visit.query, {
      instanceId: optional(id('台账')),
      templateId: optional(id('模板')),
    });
    // Without an instanceId the form stays undefined: the designer then gets no stored form, and
    // settingsHtml falls back to its defaults.
    const form = instanceId === undefined ? undefined : findForm(visit.world, instanceId);
    return designerPage(visit.world, {
      ...{ thing: '台账', name: { field: 'instanceName', longest: 30 }, path: API },
      stored: form && { id: form.instanceId, name: form.instanceName, schema: form.schema },
      template: templates.find((one) => one.id === templateId),
      settings: settingsHtml(form),
    });
  },
  '/form/preview': ({ world, query }) => {
    const { instanceName, schema } = findForm(world, read(query, { instanceId: id('台账') }).instanceId);
    return previewPage(world, { title: instanceName, schema });
  },
  '/form/submit': (visit) => {
    const { instanceId, submitId } = read(visit.query, { instanceId: id('台账'), submitId: optional(id('提交')) });
    const { instanceName: title, schema } = findForm(visit.world, instanceId);
    // An earlier submission is reopened with the form's present schema, the same one that the put
    // route reads the new answers with.
    const view = { title, schema, isForFamily: visit.user.app === 'parent' };
    if (submitId === undefined) {
      return fillInPage(visit.world, view, { method: 'post', path: `${API}/submit`, record: { instanceId } });
    }
    const submission = findOwnSubmission(visit, submitId);
    // Title and schema were taken from the instanceId in the query, so answers that belong to
    // another form must not be filled into them.
    if (submission.instanceId !== instanceId) refuse(404, '该提交不存在或已删除');
    const { answers } = submission;
    return fillInPage(visit.world, { ...view, answers }, { method: 'put', path: `${API}/submit/${submitId}` });
  },
  '/form/detail': submissionPage,
  '/form/pdf': submissionPage,
};

/**
 * Renders the settings below the designer's questions. The defaults apply both to a new form and
 * to fields that a stored form lacks.
 */
function settingsHtml({ audience = 1, isRepeat = 1, endTime = 0 }: Partial<Form> = {}) {
  const select = (name: string, label: string, options: [number, string][], chosen: number) => `
<label>${label}<select name="${name}">${options
    .map(([value, text]) => `<option value="${value}" ${value === chosen ? 'selected' : ''}>${text}</option>`)
    .join('')}</select></label>`;
  // An endTime of 0 stands for no closing date and leaves the input empty. A date input accepts a
  // value only as YYYY-MM-DD.
  const endDate = endTime > 0 ? moment(endTime).format('YYYY-MM-DD') : '';
  return `
<section style="display: grid; gap: 12px"><h2 style="margin: 0">填写设置</h2>
  ${select(
    'audience',
    '谁来填写',
    [
      [1, '全体家长'],
      [2, '全体教职工'],
      [3, '家长和教职工'],
    ],
    audience,
  )}
  ${select(
    'isRepeat',
    '提交次数',
    [
      [1, '可以多次提交'],
      [0, '每人只能提交一次'],
    ],
    isRepeat,
  )}
  <label>截止日期（选填）<input type="date" name="endDate" value="${endDate}"></label>
</section>`;
}
