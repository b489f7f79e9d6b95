/*
 * Serves the API through which submissions are listed, read, added, changed and deleted. They live
 * in one list in forms(world), which the routes change in place. findSubmission decides who may
 * read one and findOwnSubmission who may change it. Adding and changing also pass through
 * findOpenForm, whereas deleting doesn't, so users can still withdraw a submission after the form
 * has ended.
 */
import { userIdOf, userKeyOf } from '../../core/account.ts';
import { id, optional, read } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, route } from '../../core/router.ts';
import { authorOf, describeAuthor } from '../../school/authors.ts';
import { findForm, forms, hasEnded, iconUrl, isFor, seesAllSubmissions } from './forms.ts';
import type { Form, Submission } from './records.ts';
import { readAnswers } from './schema.ts';

/** The user's own submissions of a form. */
const ownOf = ({ world, user }: Asker, form: Form) =>
  forms(world).submissions.filter((one) => one.instanceId === form.instanceId && one.submitter === userKeyOf(user));

/** Returns the submission of that id; refuses a user who may not read it. */
export function findSubmission(asker: Asker, submitId: number | string): Submission {
  // The id is a string when it comes from the path. One that isn't numeric becomes NaN, which
  // equals no id and so ends in the 404.
  const found = forms(asker.world).submissions.find((one) => one.id === Number(submitId));
  if (!found) return refuse(404, '该提交不存在或已删除');
  return found.submitter === userKeyOf(asker.user) || seesAllSubmissions(asker)
    ? found
    : refuse(403, '只能查看自己的提交');
}

/**
 * Returns a submission that its submitter wants to change. The right to see all submissions isn't
 * enough: it passes findSubmission but is refused here.
 */
export function findOwnSubmission(asker: Asker, submitId: number | string): Submission {
  const found = findSubmission(asker, submitId);
  return found.submitter === userKeyOf(asker.user) ? found : refuse(403, '只能修改自己的提交');
}

export const submissionRoutes = [
  /** The user's own submissions, or everybody's of one form; newest first. */
  route('get', '/v1/affairs/customform/submit', (call) => {
    const { submitUser, instanceId } = read(call.query, {
      submitUser: optional(id('提交人')),
      instanceId: optional(id('台账')),
    });
    // Leaving out submitUser asks for everybody's submissions. When it is given it must be the
    // user's own id, even for those who may see all.
    const isAllowed = submitUser === undefined ? seesAllSubmissions(call) : submitUser === userIdOf(call.user);
    if (!isAllowed) refuse(403, '只能查看自己的提交');
    // The check above leaves only the user's own id, so the filter can use the user key, which is
    // what submissions store. Filtering makes a new array, so sorting doesn't reorder the stored
    // list.
    const found = forms(call.world)
      .submissions.filter((one) => submitUser === undefined || one.submitter === userKeyOf(call.user))
      .filter((one) => instanceId === undefined || one.instanceId === instanceId)
      .sort((a, b) => b.time - a.time);
    const { list } = pageOf(found, call.query, 10);
    return {
      list: list.map(({ id, instanceId, userName, time, schema, answers }) => {
        const { instanceName, icon } = findForm(call.world, instanceId);
        return {
          ...{ id, instanceId, instanceName, iconUrl: iconUrl(call.world, icon) },
          ...{ submitTime: time, submitUserName: userName },
          ...{ form: JSON.stringify(schema), content: JSON.stringify(answers) },
        };
      }),
    };
  }),

  route('get', '/v1/affairs/customform/submit/isSubmit', (call) => {
    const form = findForm(call.world, read(call.query, { instanceId: id('台账') }).instanceId);
    const times = ownOf(call, form).map(({ time }) => time);
    // The result is -1 if the form isn't meant for this user, otherwise 1 after a submission and 0
    // before.
    const isSubmit = isFor(call, form) ? Number(times.length > 0) : -1;
    // The 0 keeps the maximum of an empty list from being -Infinity.
    return { isSubmit, lastTime: Math.max(0, ...times) };
  }),

  route('get', '/v1/affairs/customform/submit/:id', (call) => {
    const { instanceId } = findSubmission(call, call.params.id);
    const { instanceName } = findForm(call.world, instanceId);
    return { modelName: instanceName, nodeType: '', status: 2, operationPerm: {}, settings: {} };
  }),

  route('post', '/v1/affairs/customform/submit', (call) => {
    const { world, user, body } = call;
    // The answers pass through unread, because their schema is known only once the form is found.
    // readAnswers reads them below, before anything is stored.
    const { instanceId, answers } = read(body, { instanceId: id('台账'), answers: (given) => given });
    const form = findOpenForm(call, instanceId);
    if (form.isRepeat === 0 && ownOf(call, form).length > 0) refuse(400, '已经提交过，不能重复提交');
    const submission: Submission = {
      ...{ id: forms(world).nextId(), instanceId, submitter: userKeyOf(user), schema: form.schema },
      userName: describeAuthor(world, authorOf(call)).name,
      time: world.now().unix(),
      answers: readAnswers(form.schema, answers),
    };
    forms(world).submissions.push(submission);
    return { submitId: submission.id };
  }),

  route('put', '/v1/affairs/customform/submit/:id', (call) => {
    const found = findOwnSubmission(call, call.params.id);
    const { schema } = findOpenForm(call, found.instanceId);
    const { answers } = read(call.body, { answers: (given) => readAnswers(schema, given) });
    // Schema and answers are replaced together so that they keep matching. The new time moves the
    // submission to the top of the list.
    Object.assign(found, { schema, answers, time: call.world.now().unix() });
  }),

  route('delete', '/v1/affairs/customform/submit/:id', (call) => {
    // findOwnSubmission refuses before splice runs, so indexOf can't yield -1, which would remove
    // the last submission instead.
    const { submissions } = forms(call.world);
    submissions.splice(submissions.indexOf(findOwnSubmission(call, call.params.id)), 1);
  }),
];

/** Returns the form of that id; refuses if the user can't submit it now. */
function findOpenForm(asker: Asker, instanceId: number): Form {
  const form = findForm(asker.world, instanceId);
  if (!isFor(asker, form)) refuse(403, '当前无需提交');
  if (form.status === 0) refuse(400, '当前表单已停用');
  return hasEnded(asker.world, form) ? refuse(400, '当前表单已过期') : form;
}
