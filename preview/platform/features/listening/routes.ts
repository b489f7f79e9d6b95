/*
 * Answers the app's listening requests in one route list, from making a record to exporting its
 * files. A record is created, may be started, and is ended; its speakers are then named, after
 * which the report can be read and regenerated. Handlers change the world's stored records in
 * place, so the next request sees the change. ownRecord stands before changes to an existing
 * record, findRecord before plain reads. Checks use either the stored status, 1 to 4, or the one
 * from statusOf, which splits a record that is over into 4, 5 and 6.
 */
import { userIdOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { date, id, list, number, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { pageFrom } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { classInfo } from '../../school/family.ts';
import { findStudent, school } from '../../school/school.ts';
import { recordingUrl } from '../../school/talks.ts';
import { childrenOf, findRecord, ownRecord, records, resultsOf, statusOf, work } from './listening.ts';
import type { Listening } from './records.ts';
import { report, tags, talk } from './talk.ts';

export const listeningRoutes = [
  staffRoute('get', '/v1/affairs/listening', ({ world, query }) => {
    // Sorting works on the copy that filter makes: newest first, and the higher id first among
    // records of the same second.
    const { rows, nextPageToken } = pageFrom(
      records(world)
        .list.filter(filterOf(world, query))
        .sort((a, b) => b.startTime - a.startTime || b.listeningId - a.listeningId),
      read(query, { pageToken: number('页码'), perPage: number('每页条数', 1) }),
    );
    // The list gives the pictures under the key material, the single record under materials.
    return { list: rows.map((one) => ({ ...shown(world, one), material: one.materials })), nextPageToken };
  }),

  staffRoute('post', '/v1/affairs/listening', ({ world, user, body }) => {
    const { type, fileUrl, ...form } = read(body, {
      type: oneOf('倾听模式', [1, 2]),
      contextDescription: optional(text('情境说明', 100), ''),
      studentIds: list('儿童', id('儿童')),
      materials: pictures,
      fileUrl: optional(text('录音文件'), ''),
    });
    const children = form.studentIds.map((one) => findStudent(world, one));
    if (children.length === 0) return refuse(400, '请选择儿童');
    // With three children the expected mode is 2, with one child it is 1; a mismatch is refused
    // before an id is used up.
    if (type !== (children.length === 1 ? 1 : 2)) return refuse(400, '倾听模式不正确');
    const { list: all, nextId } = records(world);
    const listeningId = nextId();
    // The later materials key replaces the one from form and adds an id to each picture, from the
    // same counter as the record's. readyTime has no effect until the status becomes 4.
    all.push({
      ...form,
      listeningId,
      staffId: userIdOf(user),
      materials: form.materials.map((one) => ({ ...one, id: nextId() })),
      startTime: world.now().unix(),
      status: 1,
      fileUrl,
      readyTime: 0,
      isNamed: false,
    });
    return { listeningId };
  }),

  staffRoute('get', '/v1/affairs/listening/:id', ({ world, params }) => {
    const found = findRecord(world, params.id);
    const status = statusOf(world, found);
    // The results come into being here whatever the status, so they must be withheld below: at 6
    // the app gets segments but no summary, at 4 neither.
    const { segments, ...report } = resultsOf(world, found);
    return {
      listening: { ...shown(world, found), studentInfo: { roleName: namesOf(world, found) } },
      materials: found.materials,
      segments: status > 4 ? segments : [],
      ...(status === 5 && report),
      ...(found.status === 4 && { recording: { fileUrl: found.fileUrl } }),
    };
  }),

  staffRoute('delete', '/v1/affairs/listening/:id', (call) => {
    const found = ownRecord(call, call.params.id);
    // While recording (2), being worked on (4) or awaiting names (6) a record must stay; one not
    // begun, cancelled or finished can go.
    if ([2, 4, 6].includes(statusOf(call.world, found))) return refuse(409, '该记录正在处理，不能删除');
    const { list } = records(call.world);
    list.splice(list.indexOf(found), 1);
  }),

  staffRoute('post', '/v1/affairs/listening/:id:cancel', (call) => {
    const found = ownRecord(call, call.params.id);
    // Cancelling is possible only before the start, and it is final: starting and ending both
    // refuse status 3.
    if (found.status !== 1) return refuse(409, '该记录已经开始或已取消');
    found.status = 3;
  }),

  staffRoute('post', '/v1/affairs/listening/:id:startRecording', (call) => {
    const found = ownRecord(call, call.params.id);
    if (found.status > 2) return refuse(409, '该记录已结束或已取消');
    found.status = 2;
  }),

  staffRoute('post', '/v1/affairs/listening/:id:endRecording', (call) => {
    const { world, params } = call;
    const found = ownRecord(call, params.id);
    if (found.status === 3) return refuse(409, '该记录已取消');
    // Already over: answers without an error and leaves the record as it is.
    if (found.status === 4) return;
    found.status = 4;
    found.fileUrl ||= recordingUrl(world, talk, records(world).lines);
    work(world, found);
  }),

  staffRoute('patch', '/v1/affairs/listening/:id/materials', (call) => {
    const found = ownRecord(call, call.params.id);
    const { nextId } = records(call.world);
    // The list sent replaces the old one entirely, and each picture gets a new id, even one that
    // was there before.
    found.materials = read(call.body, { materials: pictures }).materials.map((one) => ({ ...one, id: nextId() }));
  }),

  staffRoute('post', '/v1/affairs/listening/:id:regenerateSummary', (call) => {
    const { world, params, body } = call;
    const found = ownRecord(call, params.id);
    const { teacherSupplement } = read(body, { teacherSupplement: optional(text('教师补充', 1000), '') });
    if (statusOf(world, found) !== 5) return refuse(409, '报告还没有生成，请稍后再试');
    // With a supplement the text is the standard report, a line break and the supplement; without
    // one, just the report. Corrections made by hand are overwritten.
    resultsOf(world, found).summaryContents = [report, teacherSupplement].filter(Boolean).join('\n');
    work(world, found);
  }),

  staffRoute('patch', '/v1/affairs/listening/:id/summary/content', (call) => {
    const { summaryContent } = read(call.body, { summaryContent: text('倾听内容', 20_000) });
    ownResults(call.world, ownRecord(call, call.params.id)).summaryContents = summaryContent;
  }),

  staffRoute('patch', '/v1/affairs/listening/:id/transcript/segments/:segmentId', (call) => {
    const { segments } = ownResults(call.world, ownRecord(call, call.params.id));
    const segment = segments.find((one) => one.id === Number(call.params.segmentId));
    if (!segment) return refuse(404, '该内容不存在或已删除');
    Object.assign(segment, read(call.body, { transcriptText: text('倾听记录', 5000) }));
  }),

  staffRoute('post', '/v1/affairs/listening/:id/transcript:changeSpeaker', (call) => {
    const { segments } = ownResults(call.world, ownRecord(call, call.params.id));
    const { originalSpeakerLabel, newSpeakerLabel } = read(call.body, {
      originalSpeakerLabel: optional(text('原发言人'), ''),
      newSpeakerLabel: optional(text('发言人', 16), ''),
    });
    // The label is the only link between a speaker and the segments. Renaming one speaker to a
    // label already in use merges the two, and a later rename then changes both.
    const own = segments.filter(({ speakerLabel }) => speakerLabel === originalSpeakerLabel);
    if (own.length === 0) return refuse(404, '该发言人已被改名');
    for (const segment of own) segment.speakerLabel = newSpeakerLabel;
  }),

  // Sent by the record's page on the mobile site: who it is that speaks, by the labels of the transcript.
  staffRoute('put', '/v1/affairs/listening/:id/speakers', (call) => {
    const { world, params, body } = call;
    const found = ownRecord(call, params.id);
    if (statusOf(world, found) !== 6) return refuse(409, '发言人已经指认过了');
    const { names } = read(body, {
      names: list('发言人', record({ speakerLabel: text('发言人'), name: text('姓名', 16) })),
    });
    // If only one of two speakers is named, the other's segments keep their label through the
    // fallback.
    for (const segment of resultsOf(world, found).segments)
      segment.speakerLabel =
        names.find((one) => one.speakerLabel === segment.speakerLabel)?.name ?? segment.speakerLabel;
    // From now on statusOf can no longer give 6, so a second naming is refused.
    found.isNamed = true;
    work(world, found);
  }),

  // The files are samples: they have the record's name, and nothing of what was said.
  staffRoute('get', '/v1/affairs/listening/:id/exports/audio', ({ world, params }) => {
    const found = findRecord(world, params.id);
    return found.fileUrl
      ? { fileName: `${nameOf(world, found)}.wav`, fileUrl: found.fileUrl }
      : refuse(404, '该记录没有录音');
  }),
  ...['summary', 'transcript'].map((part) =>
    staffRoute('get', `/v1/affairs/listening/:id/exports/${part}`, ({ world, params, query }) => {
      // The same handler serves both paths; part does not influence the answer.
      const found = findRecord(world, params.id);
      if (statusOf(world, found) !== 5) return refuse(409, '报告还没有生成，请稍后再试');
      // A format other than pdf, even a missing one, gives docx. The name holds Chinese
      // characters, so it is encoded for the address but sent plain as fileName.
      const fileName = `${nameOf(world, found)}.${query.format === 'pdf' ? 'pdf' : 'docx'}`;
      return { fileName, fileUrl: `${world.mediaUrl}/production/files/${encodeURIComponent(fileName)}` };
    }),
  ),
];

/**
 * Evaluated after the route list, but used only inside handlers, which run later.
 */
const pictures = list('图片', record({ name: text('图片名称'), type: oneOf('图片类型', [1]), url: text('图片地址') }));

/** Which records a query asks for. */
function filterOf(world: World, query: object) {
  // The query is read once here, not for each record. For status and type, 0 means no restriction.
  const { deptId, startTime, endTime, studentName, status, type, tag } = read(query, {
    deptId: optional(id('班级')),
    startTime: optional(date('开始日期')),
    endTime: optional(date('结束日期')),
    studentName: optional(text('学生姓名'), ''),
    status: oneOf('倾听状态', [0, 1, 2]),
    type: oneOf('倾听模式', [0, 1, 2]),
    tag: optional(text('标签'), ''),
  });
  // Children who have left do not count: a group of two with one remaining is found under mode 1,
  // and a record with none remaining is not found at all, since some is false on an empty list.
  // The day comparison is textual and includes both ends. Status 2 means stored 4, whether or not
  // the report is ready. A tag is sought in one common list, and only for records at 5.
  return (one: Listening) => {
    const children = childrenOf(world, one);
    const day = moment(one.startTime).format('YYYY-MM-DD');
    return (
      (deptId === undefined || children.some(({ classId }) => classId === deptId)) &&
      (!startTime || day >= startTime) &&
      (!endTime || day <= endTime) &&
      children.some(({ name }) => name.includes(studentName)) &&
      (status === 0 || one.status === (status === 1 ? 1 : 4)) &&
      (type === 0 || (type === 1) === (children.length === 1)) &&
      (tag === '' || (statusOf(world, one) === 5 && tags.some((each) => each.includes(tag))))
    );
  };
}

/**
 * A maker who is no longer on the staff list is shown as departed instead of causing an error. The
 * class is that of the first remaining child.
 */
function shown(world: World, one: Listening) {
  const children = childrenOf(world, one);
  const [first] = children;
  return {
    listeningId: one.listeningId,
    status: statusOf(world, one),
    startTime: one.startTime,
    studentInfos: children.map(({ id, name }) => ({ roleId: id, roleName: name })),
    staffInfo: { roleId: one.staffId, roleName: school(world).staff.get(one.staffId)?.name ?? '已离职' },
    deptName: first ? classInfo(world, first).className : '',
  };
}

const namesOf = (world: World, one: Listening) =>
  childrenOf(world, one)
    .map(({ name }) => name)
    .join('、');
const nameOf = (world: World, one: Listening) => `${namesOf(world, one)}的倾听记录`;

/**
 * Refuses anything below 5, so results cannot be corrected before the transcript is ready.
 */
function ownResults(world: World, one: Listening) {
  return statusOf(world, one) > 4 ? resultsOf(world, one) : refuse(409, '报告还没有生成，请稍后再试');
}
