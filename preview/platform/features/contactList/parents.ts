/*
 * Lets families and staff read and change the relatives of a student. A parent is one record in
 * the school's parents, while each student's family holds links to it by parentId with the
 * relation and the isFirst flag. Most handlers first get the student through ownStudent and then
 * the link through relativeOf, and they finish their checks before they write.
 */
import { id, isMobile, list, mobile, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route } from '../../core/router.ts';
import { addRelative, classInfo, maySee, memberOf, newRelative, ownStudent } from '../../school/family.ts';
import type { Relative, Student } from '../../school/records.ts';
import { findParent, school } from '../../school/school.ts';

export const parentRoutes = [
  route('get', '/v1/contact/parents/:id/sid/:studentId', (call) => {
    const student = ownStudent(call, call.params.studentId);
    return {
      ...memberOf(call.world, relativeOf(student, Number(call.params.id))),
      classInfo: classInfo(call.world, student),
    };
  }),

  route('put', '/v1/contact/parents/:id', (call) => {
    const form = read(call.body, {
      stuId: id('孩子'),
      name: optional(text('姓名', 20)),
      mobile: mobile('手机号码'),
      relation: newRelative.relation,
      isFirst: optional(oneOf('管理员', [0, 1])),
    });
    const student = ownStudent(call, form.stuId);
    const relative = relativeOf(student, Number(call.params.id));
    const parent = findParent(call.world, relative.parentId);
    const { parents } = school(call.world);
    // Compares the records themselves, so a parent may keep the current number but not take
    // another parent's. It runs before the first assignment, so a refusal leaves everything
    // unchanged.
    if ([...parents.values()].some((other) => other !== parent && other.mobile === form.mobile)) {
      refuse(400, '该手机号已被其他家长使用');
    }
    parent.name = form.name ?? parent.name;
    parent.mobile = form.mobile;
    relative.relation = form.relation;
    // Moves the flag to this relative and clears it for the rest of the family, which keeps a
    // single manager. A value of 0 or none changes no flag.
    if (form.isFirst) for (const one of student.family) one.isFirst = one === relative ? 1 : 0;
  }),

  route('patch', '/v1/contact/parent/:id/base', (call) => {
    const parent = findParent(call.world, call.params.id);
    const children = [...school(call.world).students.values()].filter((student) => maySee(call, student));
    // One shared child is enough: the parent must be in the family of at least one student whom
    // the caller may see.
    if (!children.some(({ family }) => family.some(({ parentId }) => parentId === parent.id))) {
      refuse(403, '只能修改自己家人的信息');
    }
    Object.assign(parent, read(call.body, { name: text('姓名', 20), avatar: optional(text('头像'), '') }));
  }),

  route('delete', '/v1/contact/parent', (call) => {
    const { id: parentId, sid } = read(call.query, { id: id('家长'), sid: id('孩子') });
    const student = ownStudent(call, sid);
    // The signed-in user's parentId is a string and the relative's is a number, hence the
    // conversion before comparing.
    const isFirst = student.family.some((one) => one.isFirst && String(one.parentId) === call.user.userInfo.parentId);
    if (call.user.app === 'parent' && !isFirst) refuse(403, '只有管理员可以移除家人');
    const relative = relativeOf(student, parentId);
    // Removes only the link to this child. The parent's record and links to other children stay.
    student.family = student.family.filter((one) => one !== relative);
  }),

  route('post', '/v1/contact/parent/batch', (call) => {
    // The number is read as plain text here, overriding the stricter field in newRelative, so one
    // malformed number lands in failList instead of failing the whole batch.
    const { sid, parentList } = read(call.body, {
      sid: id('孩子'),
      parentList: list('家长', record({ ...newRelative, mobile: text('家长手机号码') })),
    });
    const student = ownStudent(call, sid);
    const failList = parentList.flatMap((one) => {
      const reason = isMobile(one.mobile) ? addRelative(call.world, student, one) : '手机号码格式不正确';
      return reason ? { mobile: one.mobile, reason } : [];
    });
    return { failList };
  }),
];

/**
 * The comparison is strict, so callers turn ids from the path into numbers first; text that isn't
 * a number becomes NaN, matches nobody and gives the 404.
 */
const relativeOf = (student: Student, parentId: number): Relative =>
  student.family.find((one) => one.parentId === parentId) ?? refuse(404, '该家长不在孩子的亲友团中');
