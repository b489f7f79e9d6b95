import { maybeEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type Chapter = { id: Id; title: string; summaryText?: string };
export type Todo = { id: Id; description?: string };

/** What the platform creates from a meeting's recording: nothing from a short one. `summaryContent` is Markdown. */
export type MeetingSummary = { summaryContent?: string; chapters?: Chapter[]; todos?: Todo[] };

export const getMeetingSummary = question(
  ({ meetingId }: { meetingId: Id }) => ({ url: eduUrl`/v1/affairs/meetings/${meetingId}/summary`, method: 'get' }),
  maybeEmpty<MeetingSummary>,
);

export const updateMeetingSummary = (data: { meetingId: Id; summaryContent: string }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${data.meetingId}/summary/content`, method: 'patch', data });

export const updateMeetRecodeChapter = (data: { meetingId: Id; chapterId: Id; title: string; summaryText: string }) =>
  requestClient({
    url: eduUrl`/v1/affairs/meetings/${data.meetingId}/chapters/${data.chapterId}`,
    method: 'patch',
    data,
  });

export const addMeetingTodo = (data: { meetingId: Id; description: string }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${data.meetingId}/todos`, method: 'post', data });

export const updateMeetingTodo = (data: { meetingId: Id; todoId: Id; description: string }) =>
  requestClient({
    url: eduUrl`/v1/affairs/meetings/${data.meetingId}/todos/${data.todoId}`,
    method: 'patch',
    data,
  });

export const deleteMeetingTodo = ({ meetingId, todoId }: { meetingId: Id; todoId: Id }) =>
  requestClient({ url: eduUrl`/v1/affairs/meetings/${meetingId}/todos/${todoId}`, method: 'delete' });
