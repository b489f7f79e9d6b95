/*
 * Renders the page on which one application is read: the applicant and time, the answers, the list
 * of steps and the people who get a copy. detailPage pairs each step with its decision and asks
 * currentStep which one is due; stepHtml words the result and entry builds the list item. Nothing
 * is stored or changed here.
 */
import { moment } from '../../../core/calendar.ts';
import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { sitePage } from '../../../site/page.ts';
import { answersHtml, filesHtml } from '../../form/site/answers.ts';
import { formStyle } from '../../form/site/style.ts';
import { nameOf, nodeName } from '../applications.ts';
import { currentStep } from '../progress.ts';
import type { Application, Decision, Step } from '../records.ts';

/** The current state of an application: its content, and who has decided what. */
export function detailPage(world: World, application: Application) {
  const { modelName, applicantId, time, schema, answers, process, decisions, isWithdrawn } = application;
  const current = currentStep(application);
  // Decisions are made in the order of the steps, so the same index pairs them, and a step not yet
  // decided gets undefined. The comparison is by identity, which works because currentStep returns
  // an element of this very array. After a refusal or withdrawal it returns undefined, and no step
  // is marked as due.
  const steps = process.steps.map((step, index) => stepHtml(world, step, decisions[index], step === current));
  // Withdrawing is no decision of a step, so it gets its own entry after the steps.
  const withdrawn = isWithdrawn ? entry('申请人', nameOf(world, applicantId), '已撤回', 'past') : '';
  // Without copies this is an empty string, which also drops the whole section below.
  const copyNames = process.copyTo.map((staffId) => nameOf(world, staffId)).join('、');
  return sitePage(
    world,
    modelName,
    `<style>
  ${formStyle}
  ol li { position: relative; padding: 0 0 16px 24px; }
  ol li::before { content: ''; position: absolute; left: 2px; top: 8px; width: 10px; height: 10px; border-radius: 50%; background: #ccd4e4; }
  ol li.agreed::before { background: #2ba471; }
  ol li.refused::before { background: #e34d59; }
  ol li.now::before { background: #f2a93b; }
  ol li:last-child { padding-bottom: 0; }
  li div { display: flex; flex-wrap: wrap; justify-content: space-between; column-gap: 8px; }
  li span { color: #8a93a6; font-size: 14px; white-space: nowrap; }
  blockquote { margin: 6px 0 0; padding: 8px 12px; border-radius: 8px; background: #f6f8fc; overflow-wrap: anywhere; white-space: pre-line; }
  .sign { display: block; width: auto; height: 56px; margin-top: 6px; }
  li .attached { display: block; margin-top: 6px; }
</style>
<p class="about">${escapeHtml(nameOf(world, applicantId))} 申请于 ${timeText(time)}</p>
${answersHtml(schema, answers)}
<section><h2>审批流程</h2><ol>${steps.join('')}${withdrawn}</ol></section>
${copyNames && `<section><h2>抄送</h2>${escapeHtml(copyNames)}</section>`}`,
  );
}

const timeText = (time: number) => moment(time).format('YYYY-MM-DD HH:mm');

/**
 * Escapes node and name itself but inserts state, kind and details as they are. Callers must pass
 * fixed text or markup that is already escaped there.
 */
const entry = (node: string, name: string, state: string, kind: string, details = '') =>
  `<li class="${kind}"><div>${escapeHtml(node)} · ${escapeHtml(name)}<span>${state}</span></div>${details}</li>`;

function stepHtml(world: World, step: Step, decision: Decision | undefined, isNow: boolean) {
  const [node, name] = [nodeName(world, step), nameOf(world, step.staffId)];
  // Without a decision the step is either due now or still open. Steps after a refusal also end up
  // here, with no state text.
  if (!decision) return entry(node, name, isNow ? '处理中' : '', isNow ? 'now' : 'later');
  const { isAgreed, comment, sign, attachments, time } = decision;
  const pictures = attachments.filter(({ type }) => type === 'image');
  const others = attachments.filter(({ type }) => type !== 'image');
  // Absent parts are an empty string or false. They have to be filtered out before joining, or the
  // page would show the word "false".
  const details = [
    comment && `<blockquote>${escapeHtml(comment)}</blockquote>`,
    attachments.length > 0 && `<div class="attached">${filesHtml(pictures, true)}${filesHtml(others, false)}</div>`,
    sign && `<img class="sign" src="${escapeHtml(sign)}" alt="签名">`,
  ];
  // isTask only changes the wording of an agreement; a refusal reads the same for both kinds of
  // step.
  const decisionText = isAgreed ? (step.isTask ? '已办理' : '已同意') : '已拒绝';
  return entry(
    node,
    name,
    `${decisionText} ${moment(time).format('MM-DD HH:mm')}`,
    isAgreed ? 'agreed' : 'refused',
    details.filter(Boolean).join(''),
  );
}
