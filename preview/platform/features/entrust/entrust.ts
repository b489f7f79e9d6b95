import { userIdOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, type Call, parentRoute, route, staffRoute } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { classInfo, ownStudent } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { findParent, school, studentsOf } from '../../school/school.ts';
import type { Note } from './records.ts';
import { makeNotes } from './seeds.ts';

/** Newest first. */
export const notes = perWorld(makeNotes);

export const entrustRoutes = [
  staffRoute('get', '/v1/interaction/entrust/teacher/list/:classId', ({ world, params, query }) =>
    rows(world, studentsOf(world, Number(params.classId)), query),
  ),
  parentRoute('get', '/v1/interaction/entrust/parent/list/:studentId', (call) =>
    rows(call.world, [ownStudent(call, call.params.studentId)], call.query),
  ),

  route('get', '/v1/interaction/entrust/details/:id', (call) => {
    const { note, student } = findNote(call, call.params.id);
    if (call.user.app === 'teacher') note.isRead = true;
    const { gradeName, className } = classInfo(call.world, student);
    return {
      data: {
        ...describeNote(call.world, note),
        studentDept: className && `${gradeName}-${className}`,
        parentMobile: findParent(call.world, note.parentId).mobile,
        createTime: moment(note.time).format('YYYY-MM-DD HH:mm:ss'),
      },
    };
  }),

  parentRoute('post', '/v1/interaction/entrust/:studentId', (call) => {
    const { id: studentId } = ownStudent(call, call.params.studentId);
    const { content } = read(call.body, { content: text('嘱托内容', 100) });
    const { list, nextId } = notes(call.world);
    const parentId = userIdOf(call.user);
    list.unshift({ entrustId: nextId(), studentId, parentId, content, time: call.world.now().unix(), isRead: false });
  }),

  parentRoute('delete', '/v1/interaction/entrust/:id', (call) => {
    const { list } = notes(call.world);
    list.splice(list.indexOf(findNote(call, call.params.id).note), 1);
  }),
];

/** Returns the note of that id and the child that it is about; refuses a user who may not see it. */
function findNote(call: Asker, id: string) {
  const note = notes(call.world).list.find(({ entrustId }) => entrustId === Number(id));
  if (!note) return refuse(404, '该嘱托不存在或已删除');
  return { note, student: ownStudent(call, note.studentId) };
}

const rows = (world: World, students: Student[], query: Call['query']) => {
  const found = notes(world).list.filter(({ studentId }) => students.some(({ id }) => id === studentId));
  return { data: pageOf(found, query, 30).list.map((note) => describeNote(world, note)) };
};

function describeNote(world: World, { entrustId, studentId, parentId, content, time, isRead }: Note) {
  const student = school(world).students.get(studentId);
  return {
    entrustId,
    studentName: student?.name ?? '',
    relation: student?.family.find((relative) => relative.parentId === parentId)?.relation ?? 0,
    content,
    time: moment(time).format('YYYY-MM-DD HH:mm'),
    readStatus: isRead ? 1 : 0,
  };
}
