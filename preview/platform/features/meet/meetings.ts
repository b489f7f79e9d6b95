/*
 * Serves the meetings of staff, from planning and recording to handing over or deleting them. The
 * stored status goes from 1 on creation to 2 while recording and 4 at the end, or to 3 when
 * cancelled; 5 is never stored but worked out by `statusOf` once the minutes are due.
 * `findMeeting` admits participants and `ownMeeting` only the organiser, so the choice between
 * them sets who may use a route. Meetings and their materials take ids from the same counter.
 */
import { userIdOf } from '../../core/account.ts';
import { id, list, number, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { pageFrom } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, staffRoute } from '../../core/router.ts';
import { findStaff, school } from '../../school/school.ts';
import { recordingUrl } from '../../school/talks.ts';
import { findMeeting, meetings, meetingsOf, ownMeeting, statusOf } from './meet.ts';
import type { Meeting } from './records.ts';
import { talk } from './talk.ts';

/** How long it takes to make the minutes, in seconds. */
const WRITING_TIME = 5;

export const meetingRoutes = [
  staffRoute('get', '/v1/affairs/meetings', (call) => {
    const { status, ...page } = read(call.query, {
      status: oneOf('会议状态', [0, 1, 2]),
      pageToken: number('页码'),
      perPage: number('每页条数', 1),
    });
    // Filter 1 gives planned meetings and 2 ended ones, whether or not their minutes are ready.
    // Meetings that are under way or cancelled appear only under 0. Sorting touches the filtered
    // copy, not the stored list.
    const found = meetingsOf(call)
      .filter((one) => status === 0 || (status === 1 ? one.status === 1 : one.status === 4))
      .sort((a, b) => b.startTime - a.startTime || b.meetingId - a.meetingId);
    const { rows, nextPageToken } = pageFrom(found, page);
    return { meetings: rows.map((one) => describeMeeting(call, one)), nextPageToken };
  }),

  staffRoute('get', '/v1/affairs/meetings/:id', (call) => {
    const meeting = findMeeting(call, call.params.id);
    // The recording's address is sent only after the meeting has ended, although an uploaded file
    // may be stored from the start.
    const { materials, fileUrl } = meeting;
    return {
      ...describeMeeting(call, meeting),
      materials,
      recordingInfo: { fileUrl: meeting.status === 4 ? fileUrl : '' },
    };
  }),

  staffRoute('post', '/v1/affairs/meetings', (call) => {
    // The recording can be given only on creation, so it is read beside the shared form rather
    // than in it.
    const { fileUrl, ...form } = read(call.body, { ...formOf(call), fileUrl: optional(text('录音文件'), '') });
    const { list, nextId } = meetings(call.world);
    const meetingId = nextId();
    list.push({ ...form, meetingId, organizerId: userIdOf(call.user), status: 1, fileUrl, readyTime: 0 });
    return { meetingId };
  }),

  staffRoute('patch', '/v1/affairs/meetings/:id', (call) => {
    const meeting = ownMeeting(call, call.params.id);
    const form = read(call.body, formOf(call));
    // Compares the stored status, so a finished meeting is refused whether its minutes are ready
    // or not.
    if (meeting.status > 2) return refuse(409, '会议已结束或已取消，不能修改');
    const { userIds, materials } = form;
    // After the start only people and materials change, and the other fields are dropped without
    // an error. Both lists are replaced as a whole, so the request must carry the entries to keep.
    Object.assign(meeting, meeting.status === 1 ? form : { userIds, materials });
  }),

  staffRoute('delete', '/v1/affairs/meetings/:id', (call) => {
    const meeting = ownMeeting(call, call.params.id);
    // Uses the worked-out status, in which 4 means that the minutes are still being made. For a
    // meeting ended at second 100 deletion is refused up to 104 and allowed from 105.
    if ([2, 4].includes(statusOf(call.world, meeting))) return refuse(409, '会议进行中或正在生成纪要，不能删除');
    const { list } = meetings(call.world);
    list.splice(list.indexOf(meeting), 1);
  }),

  staffRoute('post', '/v1/affairs/meetings/:id:cancel', (call) => {
    const meeting = ownMeeting(call, call.params.id);
    if (meeting.status !== 1) return refuse(409, '会议已经开始或已取消');
    meeting.status = 3;
  }),

  staffRoute('post', '/v1/affairs/meetings/:id:startRecording', (call) => {
    const meeting = findMeeting(call, call.params.id);
    // Status 2 passes, so a second phone can start recording the same meeting without an error.
    if (meeting.status > 2) return refuse(409, '会议已结束或已取消');
    meeting.status = 2;
  }),

  staffRoute('post', '/v1/affairs/meetings/:id:endRecording', (call) => {
    const { world, params } = call;
    const meeting = findMeeting(call, params.id);
    // A planned meeting passes as well, so a meeting can be ended without having been started.
    if (meeting.status === 3) return refuse(409, '会议已取消');
    if (meeting.status === 4) return; // two phones may be recording, and both end it
    // Must come after the check for 4: a second ending would otherwise set `readyTime` anew and
    // delay the minutes.
    meeting.status = 4;
    // Keeps an uploaded recording and falls back to the one of the sample talk if there is none.
    meeting.fileUrl ||= recordingUrl(world, talk);
    meeting.readyTime = world.now().unix() + WRITING_TIME;
  }),

  staffRoute('post', '/v1/affairs/meetings/:id:transferOrganizer', (call) => {
    const meeting = ownMeeting(call, call.params.id);
    // The former organiser keeps access only if `userIds` includes them, because `meetingsOf`
    // looks at nothing else.
    meeting.organizerId = findStaff(call.world, read(call.body, { userId: id('新的发起人') }).userId).id;
  }),

  staffRoute('post', '/v1/affairs/meetings/:id/participants', (call) => {
    const meeting = ownMeeting(call, call.params.id);
    const { userIds } = read(call.body, { userIds: list('参会人员', id('参会人员')) });
    // Adds to the list, unlike the update route: [1, 2] and [2, 3] give [1, 2, 3], so nobody is
    // listed twice.
    meeting.userIds = [...new Set([...meeting.userIds, ...userIds])];
  }),

  staffRoute('post', '/v1/affairs/meetings/:id/materials', (call) => {
    const meeting = ownMeeting(call, call.params.id);
    // The id is returned below, as the app needs it to delete the material later.
    const material = { ...read(call.body, materialOf), id: meetings(call.world).nextId() };
    meeting.materials.push(material);
    return { materialId: material.id };
  }),

  staffRoute('delete', '/v1/affairs/meetings/:id/materials/:materialId', (call) => {
    const { materials } = ownMeeting(call, call.params.id);
    const index = materials.findIndex((one) => one.id === Number(call.params.materialId));
    if (index < 0) return refuse(404, '该附件不存在或已删除');
    materials.splice(index, 1);
  }),
];

/**
 * Shared by the route that adds one material and by the form, so both accept the same fields.
 */
const materialOf = { name: text('附件名称'), url: text('附件地址'), type: oneOf('附件类型', [1, 2, 3, 4]) };

/**
 * The fields for creating and updating a meeting. It is a function because checking people and
 * numbering materials need the world.
 */
const formOf = ({ world }: Asker) => ({
  subject: text('会议主题', 40),
  description: optional(text('会议说明', 200), ''),
  location: optional(text('会议地点', 15), ''),
  startTime: number('会议时间', 1),
  // Goes through the staff record for each id rather than taking the number as sent.
  userIds: (value: unknown) => list('参会人员', id('参会人员'))(value).map((one) => findStaff(world, one).id),
  // A material that already has an id keeps it, so it can still be deleted by that id after an
  // edit; a new one gets the next number.
  materials: (value: unknown) =>
    list(
      '会议附件',
      record({ ...materialOf, id: optional(id('附件')) }),
    )(value).map((one) => ({
      ...one,
      id: one.id ?? meetings(world).nextId(),
    })),
});

/**
 * The part that the list and the detail page have in common; the detail route adds materials and
 * the recording.
 */
function describeMeeting({ world }: Asker, meeting: Meeting) {
  const { meetingId, subject, description, location, startTime, organizerId, userIds } = meeting;
  const person = (userId: number) => {
    // A person who is no longer on the staff is still listed, with 已离职 in place of the name and no
    // picture, so old meetings can be shown.
    const { name = '已离职', avatar = '' } = school(world).staff.get(userId) ?? {};
    return { userId, name, avatar };
  };
  return {
    meetingId,
    subject,
    description,
    location,
    startTime,
    status: statusOf(world, meeting),
    organizer: person(organizerId),
    participants: userIds.map(person),
  };
}
