/*
 * Holds the approval models and business models of each world and serves the staff routes that
 * list and change them. Routes that write first call checkManager, then find the model and read
 * the body through readModel or readProcess, and finally change the world's lists in place. The
 * pages and the seeding of applications work with the same Model records.
 */
import { counter } from '../../core/counter.ts';
import { id, list, number, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, type Call, checkPermission, hasPermission, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { findStaff } from '../../school/school.ts';
import { iconUrl } from '../form/forms.ts';
import { readQuestions } from '../form/schema.ts';
import type { BusinessModel, Model, Process } from './records.ts';
import { makeBusinessModels, makeModels } from './seeds.ts';
import { templates } from './templates.ts';

/**
 * Business models have their own list, so an id is only looked up among models of its own kind.
 * New models draw their ids from a counter set up with 101, apart from the template ids 1 to 5
 * that seeded models take over.
 */
export const models = perWorld((world) => ({
  list: makeModels(world),
  business: makeBusinessModels(world),
  nextId: counter(101),
}));

/**
 * Route parameters arrive as strings, so "12" is compared as 12. Text that is no number becomes
 * NaN, which equals no id and ends in the same 404.
 */
export const findModel = (world: World, modelId: number | string): Model =>
  models(world).list.find((one) => one.modelId === Number(modelId)) ?? refuse(404, '该审批不存在或已删除');

export const findBusinessModel = (world: World, modelId: number | string): BusinessModel =>
  models(world).business.find((one) => one.modelId === Number(modelId)) ?? refuse(404, '该业务流程不存在');

export const isManager = (call: Asker) => hasPermission(call, 'approval_mgr');
export const checkManager = (call: Asker) => checkPermission(call, 'approval_mgr', '管理审批');

export const modelRoutes = [
  staffRoute('get', '/v1/affairs/approval/models', ({ world }) => ({
    data: models(world).list.map((model) => ({
      ...describeModel(world, model),
      ...{ modelKind: 'CUSTOM', status: model.status, processId: `process-${model.modelId}` },
    })),
  })),
  staffRoute('get', '/v1/affairs/approval/models/my', ({ world }) => {
    // A group is listed only while one of its models is in use, and groups keep the order of their
    // first such model. From the seeds, models 1 and 2 give 财务 and model 3 gives 后勤; model 4 is
    // switched off and left out.
    const inUse = models(world).list.filter(({ status }) => status === 1);
    return {
      data: [...new Set(inUse.map(({ groupName }) => groupName))].map((groupName) => ({
        groupName,
        items: inUse.filter((model) => model.groupName === groupName).map((model) => describeModel(world, model)),
      })),
    };
  }),
  staffRoute('get', '/v1/affairs/approval/models/templates', ({ world }) => ({
    data: [...new Set(templates.map(({ category }) => category))].map((categoryName) => ({
      categoryName,
      templateList: templates
        .filter(({ category }) => category === categoryName)
        .map(({ id: templateId, name: templateName, icon }) => ({
          ...{ templateId, templateName, iconUrl: iconUrl(world, icon) },
        })),
    })),
  })),
  staffRoute('get', '/v1/affairs/approval/business-models', ({ world }) => ({
    data: models(world).business.map((model) => ({
      ...describeModel(world, model),
      ...{ businessCode: model.businessCode, version: model.version, status: model.status },
      configStatus: model.process ? 'PUBLISHED' : 'DRAFT',
    })),
  })),

  staffRoute('post', '/v1/affairs/approval/models', (call) => {
    checkManager(call);
    const { list, nextId } = models(call.world);
    // The template is read here and not in readModel, because the update route shares readModel
    // and must leave icon and group alone.
    const { templateId } = read(call.body, { templateId: optional(number('模板')) });
    const template = templates.find((one) => one.id === templateId);
    // Without a matching template the model still gets an icon and a group. Template 3 would give
    // wrench and 后勤.
    const { icon, category: groupName } = template ?? { icon: 'clipboard', category: '其他' };
    // The body is read before nextId runs, so a refused body uses up no id. Status 1 offers the
    // new model to staff at once.
    const model: Model = { ...readModel(call), modelId: nextId(), icon, groupName, status: 1 };
    list.push(model);
    return { modelId: model.modelId };
  }),
  staffRoute('put', '/v1/affairs/approval/models/:id', (call) => {
    checkManager(call);
    // Only name, schema and process are replaced; id, icon, group and status stay. The old schema
    // and process objects are left unchanged, which matters because seeded applications refer to
    // those very objects.
    Object.assign(findModel(call.world, call.params.id), readModel(call));
  }),
  staffRoute('put', '/v1/affairs/approval/models/:id/enable', (call) => {
    checkManager(call);
    findModel(call.world, call.params.id).status = 1;
  }),
  staffRoute('put', '/v1/affairs/approval/models/:id/disable', (call) => {
    checkManager(call);
    // The model disappears from the grouped list of `/models/my`, but findModel and the full list
    // still return it.
    findModel(call.world, call.params.id).status = 0;
  }),
  /** Deletes a model. Applications that have been sent already continue. */
  staffRoute('delete', '/v1/affairs/approval/models/:id', (call) => {
    checkManager(call);
    const { list } = models(call.world);
    // findModel refuses an unknown id before splice runs. An indexOf result of -1 would otherwise
    // remove the last model.
    list.splice(list.indexOf(findModel(call.world, call.params.id)), 1);
  }),
  staffRoute('put', '/v1/affairs/approval/business-models/:id', (call) => {
    checkManager(call);
    // The body is read completely before the assignment, so a refused one keeps the stored
    // process. Once a process is set, the list reports PUBLISHED in place of DRAFT.
    findBusinessModel(call.world, call.params.id).process = readProcess(call);
  }),
];

/**
 * Takes just the three fields that Model and BusinessModel have in common, so both lists can use
 * it.
 */
const describeModel = (world: World, { modelId, modelName, icon }: Pick<Model, 'modelId' | 'modelName' | 'icon'>) => ({
  ...{ modelId, modelName, iconUrl: iconUrl(world, icon) },
});

function readModel(call: Call): Pick<Model, 'modelName' | 'schema' | 'process'> {
  const { modelName, questions } = read(call.body, { modelName: text('审批名称', 20), questions: readQuestions });
  return { modelName, schema: questions, process: readProcess(call) };
}

function readProcess({ world, body }: Call): Process {
  // Looks the id up among the school's staff and keeps the id of the record found.
  const staffId = (value: unknown) => findStaff(world, id('审批人')(value)).id;
  // Rows of copyTo arrive as objects and are stored as plain ids: [{ staffId: 512 }] becomes
  // [512]. A missing isTask or isSigned counts as false, since only a literal true is accepted.
  const { copyTo, ...process } = read(body, {
    steps: list('审批人', record({ staffId, isTask: (value) => value === true })),
    copyTo: optional(list('抄送人', record({ staffId })), []),
    isSigned: (value) => value === true,
  });
  // A process needs at least one step: with none, statusOf would compare 0 decisions with 0 steps
  // and report a new application as approved.
  if (process.steps.length === 0) refuse(400, '请选择审批人');
  return { ...process, copyTo: copyTo.map((one) => one.staffId) };
}
