import { number, optional, read, text } from '../../core/fields.ts';
import { pageFrom } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, staffRoute } from '../../core/router.ts';
import { exportFile, renameSpeaker, transcriptOf } from '../../school/talks.ts';
import { findMeeting, meetings, ownMeeting, statusOf } from './meet.ts';
import type { Meeting, Minutes } from './records.ts';
import { results, talk } from './talk.ts';

export const minutesRoutes = [
  staffRoute('get', '/v1/affairs/meetings/:id/transcript', (call) => {
    const { segments } = readMinutes(call, call.params.id);
    const { rows, nextPageToken } = pageFrom(
      segments,
      read(call.query, { pageToken: number('页码'), perPage: number('每页条数', 1) }),
    );
    return { segments: rows, nextPageToken };
  }),

  staffRoute('patch', '/v1/affairs/meetings/:id/transcript/segments/:segmentId', (call) => {
    const { segments } = ownMinutes(call, call.params.id);
    Object.assign(
      findRow(segments, call.params.segmentId),
      read(call.body, { transcriptText: text('会议记录', 5000) }),
    );
  }),

  staffRoute('patch', '/v1/affairs/meetings/:id/transcript/segments/:segmentId/speaker', (call) => {
    const { segments } = ownMinutes(call, call.params.id);
    Object.assign(findRow(segments, call.params.segmentId), read(call.body, { speakerLabel: text('发言人', 15) }));
  }),

  staffRoute('post', '/v1/affairs/meetings/:id/transcript:changeSpeaker', (call) => {
    const { segments } = ownMinutes(call, call.params.id);
    const { originalSpeakerLabel, newSpeakerLabel } = read(call.body, {
      originalSpeakerLabel: text('原发言人'),
      newSpeakerLabel: text('发言人', 15),
    });
    renameSpeaker(segments, originalSpeakerLabel, newSpeakerLabel);
  }),

  staffRoute('get', '/v1/affairs/meetings/:id/stats/speakers', (call) => {
    const { segments } = readMinutes(call, call.params.id);
    const speakers = new Set(segments.map(({ speakerLabel }) => speakerLabel));
    return { speakerStats: [...speakers].map((speakerLabel) => ({ speakerLabel })) };
  }),

  staffRoute('get', '/v1/affairs/meetings/:id/summary', (call) => {
    const { segments, ...summary } = readMinutes(call, call.params.id);
    return summary;
  }),

  staffRoute('patch', '/v1/affairs/meetings/:id/summary/content', (call) => {
    const minutes = ownMinutes(call, call.params.id);
    Object.assign(minutes, read(call.body, { summaryContent: optional(text('会议纪要', 50_000), '') }));
  }),

  staffRoute('patch', '/v1/affairs/meetings/:id/chapters/:chapterId', (call) => {
    const { chapters } = ownMinutes(call, call.params.id);
    const form = read(call.body, {
      title: optional(text('章节标题'), ''),
      summaryText: optional(text('章节内容', 5000), ''),
    });
    Object.assign(findRow(chapters, call.params.chapterId), form);
  }),

  staffRoute('post', '/v1/affairs/meetings/:id/todos', (call) => {
    const { todos } = ownMinutes(call, call.params.id);
    todos.push({ id: meetings(call.world).nextId(), ...read(call.body, { description: text('待办事项') }) });
  }),

  staffRoute('patch', '/v1/affairs/meetings/:id/todos/:todoId', (call) => {
    const { todos } = ownMinutes(call, call.params.id);
    Object.assign(findRow(todos, call.params.todoId), read(call.body, { description: text('待办事项') }));
  }),

  staffRoute('delete', '/v1/affairs/meetings/:id/todos/:todoId', (call) => {
    const { todos } = ownMinutes(call, call.params.id);
    todos.splice(todos.indexOf(findRow(todos, call.params.todoId)), 1);
  }),

  staffRoute('get', '/v1/affairs/meetings/:id/exports/audio', (call) => {
    const { subject, fileUrl } = findMeeting(call, call.params.id);
    return fileUrl ? { fileName: `${subject}.wav`, fileUrl } : refuse(404, '该会议没有录音');
  }),
  ...['summary', 'transcript'].map((part) =>
    staffRoute('get', `/v1/affairs/meetings/:id/exports/${part}`, (call) => {
      readMinutes(call, call.params.id);
      const { subject } = findMeeting(call, call.params.id);
      return exportFile(call.world, `${subject}${part === 'summary' ? '纪要' : '记录'}`, call.query.format);
    }),
  ),
];

function readMinutes(asker: Asker, id: string) {
  const meeting = findMeeting(asker, id);
  return statusOf(asker.world, meeting) === 5 ? minutesOf(asker, meeting) : refuse(409, '会议纪要还没有生成');
}

function ownMinutes(asker: Asker, id: string) {
  ownMeeting(asker, id);
  return readMinutes(asker, id);
}

function minutesOf({ world }: Asker, meeting: Meeting): Minutes {
  const { nextId } = meetings(world);
  const withId = <Row extends object>(row: Row) => ({ id: nextId(), ...row });
  meeting.minutes ??= {
    segments: transcriptOf(world, talk),
    summaryContent: results.summaryContent,
    chapters: results.chapters.map(withId),
    todos: results.todos.map(withId),
  };
  return meeting.minutes;
}

const findRow = <Row extends { id: number }>(rows: Row[], id: string) =>
  rows.find((row) => row.id === Number(id)) ?? refuse(404, '该内容不存在或已删除');
