/*
 * Holds the forms and submissions of each world in memory and answers the requests that list,
 * describe, create, change, switch and delete forms. Routes that write check the permission first,
 * then find the form, then read the body, so a refused request changes nothing. The exported
 * helpers decide who a form is for and whether it is still open.
 */
import { moment } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { date, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, checkPermission, hasPermission, route, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import type { Form } from './records.ts';
import { readQuestions } from './schema.ts';
import { makeForms } from './seeds.ts';
import { categories, templates } from './templates.ts';

/**
 * The seeded forms have the ids 1 to 5. The counter is given 101, well above them, so new forms
 * don't collide with them.
 */
export const forms = perWorld((world) => ({ ...makeForms(world), nextId: counter(101) }));

/**
 * Route parameters arrive as text, hence Number. Text that is no number becomes NaN, which equals
 * no id and so ends in the 404 as well.
 */
export const findForm = (world: World, id: number | string): Form =>
  forms(world).list.find(({ instanceId }) => instanceId === Number(id)) ?? refuse(404, '该台账不存在或已删除');

/** Whether the user may see everybody's submissions. */
export const seesAllSubmissions = (call: Asker) => hasPermission(call, 'custom_form_statistic');

/**
 * For audience 2 the first comparison is false, so it fits exactly those users whose app is not
 * the parent app.
 */
export const isFor = ({ user }: Asker, { audience }: Form) =>
  audience === 3 || (audience === 1) === (user.app === 'parent');

/** Whether the time for submitting it is over. */
export const hasEnded = (world: World, { endTime }: Form) => endTime > 0 && endTime < world.now().unix();

export const formRoutes = [
  staffRoute('get', '/v1/affairs/customform', (call) => {
    // Either permission opens the list: seeing all submissions, or managing forms.
    if (!seesAllSubmissions(call)) checkManager(call);
    const { list, submissions } = forms(call.world);
    return pageOf(
      list.map((form) => ({
        ...describeForm(call.world, form),
        submitNum: submissions.filter(({ instanceId }) => instanceId === form.instanceId).length,
      })),
      call.query,
    );
  }),
  route('get', '/v1/affairs/customform/:id', ({ world, params }) => {
    const form = findForm(world, params.id);
    const { isRepeat, endTime } = form;
    return { ...describeForm(world, form), isRepeat, endTime };
  }),
  route('get', '/v1/affairs/customform/accessible-forms', (call) => ({
    list: forms(call.world)
      .list.filter((form) => form.status === 1 && isFor(call, form) && !hasEnded(call.world, form))
      .map((form) => ({
        ...describeForm(call.world, form),
        ...categories.find(({ cateId }) => cateId === form.cateId),
        form: JSON.stringify(form.schema),
      })),
  })),
  staffRoute('get', '/v1/affairs/customform/template', ({ world }) => ({
    list: templates.map(({ id, name, icon, cateId }) => ({
      ...{ id, name, iconUrl: iconUrl(world, icon) },
      ...categories.find((one) => one.cateId === cateId),
    })),
  })),

  staffRoute('post', '/v1/affairs/customform', (call) => {
    checkManager(call);
    const { list, nextId } = forms(call.world);
    const { templateId } = read(call.body, { templateId: optional(number('模板')) });
    // Without a template, or with an unknown id, the form gets the plain icon and category 3.
    const { icon, cateId } = templates.find(({ id }) => id === templateId) ?? { icon: 'page-with-curl', cateId: 3 };
    // The id and status come after the spread, so the body can't set them.
    const form: Form = { ...readForm(call.body), instanceId: nextId(), icon, cateId, status: 1 };
    list.unshift(form);
    return { instanceId: form.instanceId };
  }),
  staffRoute('put', '/v1/affairs/customform/:id', (call) => {
    checkManager(call);
    // The form object stays the same and keeps its id, icon, category and status. Its schema is
    // replaced, not edited, so submissions that hold the old schema are unaffected. Leaving out
    // endDate resets endTime to 0.
    Object.assign(findForm(call.world, call.params.id), readForm(call.body));
  }),
  staffRoute('patch', '/v1/affairs/customform/status/:id', (call) => {
    checkManager(call);
    findForm(call.world, call.params.id).status = read(call.body, { status: oneOf('状态', [0, 1]) }).status;
  }),
  /** Deletes a form with its submissions. */
  staffRoute('delete', '/v1/affairs/customform/:id', (call) => {
    checkManager(call);
    const found = findForm(call.world, call.params.id);
    const school = forms(call.world);
    // Both lists are replaced by new arrays, so take them from the store afresh for each request
    // instead of keeping a reference.
    school.list = school.list.filter((form) => form !== found);
    school.submissions = school.submissions.filter(({ instanceId }) => instanceId !== found.instanceId);
  }),
];

export const checkManager = (call: Asker) => checkPermission(call, 'custom_form_manage', '管理台账');

export const iconUrl = (world: World, icon: string) => `${world.mediaUrl}/production/icons/${icon}.png`;

const describeForm = (world: World, { instanceId, instanceName, icon, status }: Form) => ({
  ...{ instanceId, instanceName, status },
  iconUrl: iconUrl(world, icon),
});

function readForm(body: unknown) {
  const { questions, endDate, ...form } = read(body, {
    instanceName: text('台账名称', 30),
    audience: oneOf('填写人', [1, 2, 3]),
    isRepeat: oneOf('能否多次提交', [0, 1]),
    endDate: optional(date('截止日期')),
    questions: readQuestions,
  });
  // The end of the day is used so that a form can still be submitted throughout its closing date.
  return { ...form, schema: questions, endTime: endDate ? moment(endDate).endOf('day').unix() : 0 };
}
