/*
 * Serves the life of a listening record: listing, creating, reading, deleting, and the steps from
 * not begun through recording to over. Reading is open to all staff, while changes to an existing
 * record first pass ownRecord, which admits only its maker. The stored status runs from 1 to 4;
 * for a record that is over, statusOf derives the 4, 5 or 6 that the app sees. It therefore
 * matters which of the two a handler tests.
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
import {
  childrenOf,
  findRecord,
  namesOf,
  ownRecord,
  records,
  resultsOf,
  startNextStep,
  statusOf,
} from './listening.ts';
import type { Listening } from './records.ts';
import { tags, talk } from './talk.ts';

/** Talks with children: who records them, when, and their pictures. */
export const recordRoutes = [
  staffRoute('get', '/v1/affairs/listening', ({ world, query }) => {
    // filter returns a new array, so sorting newest first leaves the stored order alone; equal
    // start times fall back to the higher id.
    const { rows, nextPageToken } = pageFrom(
      records(world)
        .list.filter(filterOf(world, query))
        .sort((a, b) => b.startTime - a.startTime || b.listeningId - a.listeningId),
      read(query, { pageToken: number('页码'), perPage: number('每页条数', 1) }),
    );
    return { list: rows.map((one) => ({ ...describeRecord(world, one), material: one.materials })), nextPageToken };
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
    // One child needs mode 1, several need mode 2. The mode is checked but not stored, as the
    // number of children gives it later on.
    if (type !== (children.length === 1 ? 1 : 2)) return refuse(400, '倾听模式不正确');
    const { list: all, nextId } = records(world);
    const listeningId = nextId();
    // materials must follow the spread of form, to replace the pictures that have no ids yet.
    // startTime is the time of creation; starting the recording does not change it.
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
    // Reading creates the results even if nothing has been recorded yet, so the answer below holds
    // them back: the segments until status 5 or 6, the report until 5.
    const { segments, ...report } = resultsOf(world, found);
    return {
      listening: { ...describeRecord(world, found), studentInfo: { roleName: namesOf(world, found) } },
      materials: found.materials,
      segments: status > 4 ? segments : [],
      ...(status === 5 && report),
      ...(found.status === 4 && { recording: { fileUrl: found.fileUrl } }),
    };
  }),

  staffRoute('delete', '/v1/affairs/listening/:id', (call) => {
    const found = ownRecord(call, call.params.id);
    // Tests the derived status: 1, 3 and 5 may be deleted, but not a record that is over and still
    // awaits its transcript, names or report.
    if ([2, 4, 6].includes(statusOf(call.world, found))) return refuse(409, '该记录正在处理，不能删除');
    const { list } = records(call.world);
    list.splice(list.indexOf(found), 1);
  }),

  staffRoute('post', '/v1/affairs/listening/:id:cancel', (call) => {
    const found = ownRecord(call, call.params.id);
    if (found.status !== 1) return refuse(409, '该记录已经开始或已取消');
    found.status = 3;
  }),

  staffRoute('post', '/v1/affairs/listening/:id:startRecording', (call) => {
    const found = ownRecord(call, call.params.id);
    // Repeating the call on a record in progress is allowed and changes nothing.
    if (found.status > 2) return refuse(409, '该记录已结束或已取消');
    found.status = 2;
  }),

  staffRoute('post', '/v1/affairs/listening/:id:endRecording', (call) => {
    const { world, params } = call;
    const found = ownRecord(call, params.id);
    if (found.status === 3) return refuse(409, '该记录已取消');
    // A second call must stop here, or it would restart the two-second wait.
    if (found.status === 4) return;
    found.status = 4;
    // A recording sent with the form is kept; only an empty address is filled in.
    found.fileUrl ||= recordingUrl(world, talk);
    startNextStep(world, found);
  }),

  staffRoute('patch', '/v1/affairs/listening/:id/materials', (call) => {
    const found = ownRecord(call, call.params.id);
    const { nextId } = records(call.world);
    found.materials = read(call.body, { materials: pictures }).materials.map((one) => ({ ...one, id: nextId() }));
  }),
];

const pictures = list('图片', record({ name: text('图片名称'), type: oneOf('图片类型', [1]), url: text('图片地址') }));

/** Returns a filter for the records that a query asks for. */
function filterOf(world: World, query: object) {
  const { deptId, startTime, endTime, studentName, status, type, tag } = read(query, {
    deptId: optional(id('班级')),
    startTime: optional(date('开始日期')),
    endTime: optional(date('结束日期')),
    studentName: optional(text('学生姓名'), ''),
    status: oneOf('倾听状态', [0, 1, 2]),
    type: oneOf('倾听模式', [0, 1, 2]),
    tag: optional(text('标签'), ''),
  });
  // A record whose children have all left matches nothing, because even an empty name needs one
  // child to be tested on. Days compare correctly as text in the form YYYY-MM-DD, and both end
  // days count. Status 2 asks for stored 4, so it covers derived 4, 5 and 6. The tags are one
  // common list: a tag fits either every finished report or none.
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
 * Lists only children still at the school; the first of them gives the class name, which is empty
 * if none is left.
 */
function describeRecord(world: World, one: Listening) {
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
