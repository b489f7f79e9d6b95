/*
 * Builds the HTML page of one listening record. The record's state and the user decide what the
 * middle section holds: the form to name speakers, a waiting text or the finished report. Only the
 * record's own teacher gets a list of possible speakers, and an empty list stands for everyone
 * else. The browser script added at the end works on this markup: it reads `data-path` and the
 * select names from the form and looks for `data-waits`.
 */
import type { Account } from '../../../core/account.ts';
import { userIdOf } from '../../../core/account.ts';
import { moment } from '../../../core/calendar.ts';
import type { World } from '../../../core/world.ts';
import { findStaff } from '../../../school/school.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';
import { childrenOf, findRecord, resultsOf, statusOf } from '../listening.ts';
import type { Listening } from '../records.ts';
import { tags } from '../talk.ts';

/** A record's page. Its teacher names the speakers there, and all staff read the report. */
export function detailPage(world: World, user: Account, id = '') {
  const record = findRecord(world, id);
  const names = childrenOf(world, record).map(({ name }) => name);
  const teacher = findStaff(world, record.staffId);
  return sitePage(
    world,
    '倾听记录',
    `<style>
  body { padding: 16px; }
  section { margin-bottom: 12px; padding: 16px; border-radius: 12px; background: #fff; }
  h1, h2 { margin: 0 0 8px; font-size: 17px; }
  section p { margin: 0 0 8px; color: #333; font-size: 15px; white-space: pre-line; }
  label { display: grid; gap: 4px; margin-bottom: 16px; }
  small { color: #8a93a6; }
  select, button { height: 44px; border: 1px solid #d6deee; border-radius: 8px; background: #fff; font: inherit; }
  form button { width: 100%; border: 0; background: #4e78ff; color: #fff; }
</style>
<section><h1>${escapeHtml(names.join('、'))}的倾听记录</h1>
<small>${moment(record.startTime).format('YYYY-MM-DD')}　${escapeHtml(teacher.name)}</small></section>
<section>${contentOf(world, record, record.staffId === userIdOf(user) ? [teacher.name, ...names] : [])}</section>
${scriptTag(world, 'listening/detail')}`,
  );
}

/** `people`: the possible speakers; empty for a user who can't name them. */
function contentOf(world: World, record: Listening, people: string[]) {
  const status = statusOf(world, record);
  if (status === 6 && people.length > 0) return speakersForm(world, record, people);
  // Has no `data-waits`: this wait ends when the teacher acts, so the page does not reload itself.
  if (status === 6) return '<p>等待老师指认发言人</p>';
  // Any state but 5 and 6 lands here, and the attribute makes the browser script reload the page
  // after a second.
  if (status !== 5) return '<p data-waits>报告正在生成中，请稍候</p>';
  const { summaryContents, todos } = resultsOf(world, record);
  return `<h2>倾听内容</h2><p>${escapeHtml(summaryContents)}</p>
<h2>儿童支持</h2><p>${escapeHtml(todos)}</p><small>${tags.join('、')}</small>`;
}

/** Shows the first words of each speaker, and the people who it could be. */
function speakersForm(world: World, record: Listening, people: string[]) {
  const { segments } = resultsOf(world, record);
  // Keeps a segment only if it is the first with its label: for labels A, B, A the third finds
  // index 0, not 2, and drops out.
  const firstLines = segments.filter(
    ({ speakerLabel }, index) => segments.findIndex((one) => one.speakerLabel === speakerLabel) === index,
  );
  // The options have no `value`, so the browser submits their text, which is the name itself. The
  // last one is for a child who isn't in the record.
  const options = [...people, '其他小朋友'].map((name) => `<option>${escapeHtml(name)}</option>`).join('');
  const fields = firstLines.map(({ speakerLabel, transcriptText }) => {
    // The label is also the select's name, because the browser script sends each field's name back
    // as `speakerLabel`.
    const label = escapeHtml(speakerLabel);
    const words = `<small>“${escapeHtml(transcriptText)}”</small>`;
    return `<label>${label}${words}<select name="${label}" aria-label="${label}">${options}</select></label>`;
  });
  return `<h2>请指认发言人</h2>
<form data-path="/v1/affairs/listening/${record.listeningId}/speakers">
${fields.join('')}<output></output><button>确认发言人</button></form>`;
}
