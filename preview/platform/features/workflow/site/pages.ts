import { id, optional, read } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { type PageTable, sitePage } from '../../../site/page.ts';
import { designerPage, questionsOf } from '../../form/site/designer.ts';
import { fillInPage, previewPage } from '../../form/site/fillIn.ts';
import { rowsForm } from '../../form/site/rows.ts';
import { findApplication, nameOf, nodeName } from '../applications.ts';
import { findBusinessModel, findModel, isManager } from '../models.ts';
import type { Process } from '../records.ts';
import { templates } from '../templates.ts';
import { detailPage } from './detail.ts';
import { processHtml } from './process.ts';

const API = '/v1/affairs/approval';
const model = { modelId: id('审批') };
const noProcess: Process = { steps: [], copyTo: [], isSigned: false };

/** The pages on which approvals are designed, applied for and read. */
export const workflowPages: PageTable = {
  '/workflow/create': ({ world, query, user }) => {
    if (!isManager({ world, user })) refuse(403, '没有管理审批的权限');
    const { modelId, templateId } = read(query, { modelId: optional(id('审批')), templateId: optional(id('模板')) });
    const known = modelId === undefined ? undefined : findModel(world, modelId);
    const template = templates.find((one) => one.id === templateId);
    const done = { goBack: 2, from: template ? 'template' : 'blank' };
    return designerPage(
      world,
      {
        title: known ? '修改审批' : '创建审批',
        name: {
          ...{ field: 'modelName', label: '审批名称', longest: 20 },
          value: known?.modelName ?? template?.name ?? '',
        },
        questions: known ? questionsOf(known.schema) : (template?.questions ?? [{ title: '', widget: 'input' }]),
        settings: processHtml(world, known?.process ?? noProcess),
      },
      known
        ? { method: 'put', path: `${API}/models/${known.modelId}`, done }
        : { method: 'post', path: `${API}/models`, record: { templateId }, done },
    );
  },
  '/workflow/preview': ({ world, query }) => {
    const { modelName, schema, process } = findModel(world, read(query, model).modelId);
    return previewPage(world, { title: modelName, schema, below: pathHtml(world, process) });
  },
  '/workflow/submit': ({ world, query }) => {
    const { modelId, modelName, schema, process } = findModel(world, read(query, model).modelId);
    const shown = { title: modelName, schema, below: pathHtml(world, process) };
    return fillInPage(world, shown, { method: 'post', path: `${API}/instances`, record: { modelId } });
  },
  '/workflow/detail': (visit) =>
    detailPage(visit.world, findApplication(visit, read(visit.query, { instanceId: id('申请') }).instanceId)),
  '/workflow/business-process': ({ world, query, user }) => {
    if (!isManager({ world, user })) refuse(403, '没有管理审批的权限');
    const { modelId, modelName, process = noProcess } = findBusinessModel(world, read(query, model).modelId);
    const target = {
      ...{ method: 'put' as const, path: `${API}/business-models/${modelId}` },
      ...{ changed: { businessProcessDirty: true }, done: { businessProcessDirty: false } },
    };
    const content = `<h1>${escapeHtml(modelName)}</h1>${processHtml(world, process)}`;
    return sitePage(world, modelName, rowsForm(world, target, '保存', content));
  },
};

/** Where an application will go. */
const pathHtml = (world: World, { steps }: Process) =>
  `<section><h2>审批流程</h2>${steps
    .map((step) => escapeHtml(`${nodeName(world, step)} · ${nameOf(world, step.staffId)}`))
    .join(' → ')}</section>`;
