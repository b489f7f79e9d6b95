/*
 * Maps page paths to functions that render the approval pages. Each one reads its ids from the
 * query, finds the record in the visitor's world and hands it to a shared form page or to
 * detailPage. The forms send their content to the API routes under the same prefix, so field names
 * and paths here have to agree with what those routes read. The two pages that edit a process are
 * for managers only.
 */
import { id, optional, read } from '../../../core/fields.ts';
import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { type PageTable, sitePage } from '../../../site/page.ts';
import type { Target } from '../../../site/sentForm.ts';
import { designerPage } from '../../form/site/designer.ts';
import { fillInPage, previewPage } from '../../form/site/fillIn.ts';
import { rowsForm } from '../../form/site/rows.ts';
import { findApplication, nameOf, nodeName } from '../applications.ts';
import { checkManager, findBusinessModel, findModel } from '../models.ts';
import type { Process } from '../records.ts';
import { templates } from '../templates.ts';
import { detailPage } from './detail.ts';
import { processHtml } from './process.ts';

const API = '/v1/affairs/approval';
/**
 * Shared by the pages that can't do without a model; `/workflow/create` reads its own optional id.
 */
const model = { modelId: id('审批') };

/** The pages on which approvals are designed, applied for and read. */
export const workflowPages: PageTable = {
  '/workflow/create': (visit) => {
    checkManager(visit);
    // A modelId opens a stored model for editing, a templateId starts from a template, and with
    // neither the design starts blank.
    const { modelId, templateId } = read(visit.query, {
      modelId: optional(id('审批')),
      templateId: optional(id('模板')),
    });
    // The check is needed because findModel would answer a missing id with a 404 instead of
    // leaving the form blank.
    const stored = modelId === undefined ? undefined : findModel(visit.world, modelId);
    // The name field and its limit of 20 match what readModel accepts. For a new model processHtml
    // gets undefined and shows an unfilled process.
    return designerPage(visit.world, {
      ...{ thing: '审批', name: { field: 'modelName', longest: 20 }, path: `${API}/models` },
      stored: stored && { id: stored.modelId, name: stored.modelName, schema: stored.schema },
      template: templates.find((one) => one.id === templateId),
      settings: processHtml(visit.world, stored?.process),
    });
  },
  '/workflow/preview': ({ world, query }) => {
    const { modelName, schema, process } = findModel(world, read(query, model).modelId);
    return previewPage(world, { title: modelName, schema, below: pathHtml(world, process) });
  },
  '/workflow/submit': ({ world, query }) => {
    const { modelId, modelName, schema, process } = findModel(world, read(query, model).modelId);
    const view = { title: modelName, schema, below: pathHtml(world, process) };
    // The model's id isn't a question of the form, so it is added to the request next to the
    // answers.
    return fillInPage(world, view, { method: 'post', path: `${API}/instances`, record: { modelId } });
  },
  '/workflow/detail': (visit) =>
    detailPage(visit.world, findApplication(visit, read(visit.query, { instanceId: id('申请') }).instanceId)),
  '/workflow/business-process': (visit) => {
    // The route that saves this form makes the same check, so whoever can open the page can also
    // save it.
    checkManager(visit);
    const { world, query } = visit;
    // The process is undefined until the school has configured it, and processHtml then starts
    // with no rows.
    const { modelId, modelName, process } = findBusinessModel(world, read(query, model).modelId);
    const target: Target = {
      ...{ method: 'put', path: `${API}/business-models/${modelId}` },
      ...{ changed: { businessProcessDirty: true }, done: { businessProcessDirty: false } },
    };
    const content = `<h1>${escapeHtml(modelName)}</h1>${processHtml(world, process)}`;
    return sitePage(world, modelName, rowsForm(world, target, '保存', content));
  },
};

/** The people who will decide on an application, in their order. */
const pathHtml = (world: World, { steps }: Process) =>
  `<section><h2>审批流程</h2>${steps
    .map((step) => escapeHtml(`${nodeName(world, step)} · ${nameOf(world, step.staffId)}`))
    .join(' → ')}</section>`;
