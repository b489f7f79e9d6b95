/*
 * Lists, searches, hires, edits and removes members of staff. The records live in the school's
 * staff map, and the handlers change them in place, so an edit shows in the next request. Hiring
 * and full editing share staffForm, which makes its checks before anything is written; batch
 * changes likewise look up their members before they touch the first. The replies are shaped by
 * staffRow and teachList, which turn ids into names.
 */
import { cardNumber, id, list, mobile, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { checkCards } from '../../school/cards.ts';
import { checkStaffMobile, hire } from '../../school/joining.ts';
import type { Staff } from '../../school/records.ts';
import { allClasses, allDepartments, findClass, findStaff, isAdmin, school } from '../../school/school.ts';

export const staffRoutes = [
  route('get', '/v1/contact/staffs', ({ world }) => ({
    list: allStaff(world).map((member) => ({
      id: member.id,
      uuid: member.uuid,
      name: member.name,
      avatar: member.avatar,
      teachList: teachList(world, member),
    })),
  })),

  staffRoute('get', '/v1/contact/staff/search', ({ world, query }) => {
    const { keyword } = read(query, { keyword: optional(text('姓名'), '') });
    // Every name includes the empty string, so without the check on keyword an empty search would
    // return the whole staff instead of nobody.
    const found = allStaff(world).filter(({ name }) => keyword && name.includes(keyword));
    return { list: found.map((member) => staffRow(world, member)) };
  }),

  staffRoute('get', '/v1/contact/staff/activate', ({ world }) => {
    // The two counts add up to the whole staff: with 20 members of whom 3 have never logged in,
    // the reply is 17 and 3.
    const unactivateCount = unactivated(world).length;
    return { activatedCount: allStaff(world).length - unactivateCount, unactivateCount };
  }),

  staffRoute('get', '/v1/contact/staff/unactivated', ({ world }) => ({
    list: unactivated(world).map((member) => staffRow(world, member)),
  })),

  route('get', '/v1/contact/staff', ({ world, query }) => {
    // Takes account and lastLoginTime out so that they don't reach the reply through member. The
    // role, department and class ids are taken out too, because the reply gives them with names.
    const { account, roleId, deptIds, classIds, lastLoginTime, ...member } = findStaff(
      world,
      read(query, { id: id('老师') }).id,
    );
    const role = school(world).roles.find((one) => one.id === roleId);
    return {
      ...member,
      role: { id: roleId, name: role?.roleName ?? '' },
      deptList: allDepartments(world).flatMap(({ id, name }) => (deptIds.includes(id) ? { id, name } : [])),
      teachList: teachList(world, { classIds }),
    };
  }),

  staffRoute('post', '/v1/contact/staff', ({ world, body }) => hire(world, staffForm(world, body))),

  staffRoute('patch', '/v1/contact/staff/:id', ({ world, params, body }) => {
    const member = findStaff(world, params.id);
    // Passing the member makes staffForm keep the present classes and cards if the form leaves
    // them out, and lets the checks know whose mobile and cards these are.
    Object.assign(member, staffForm(world, body, member));
  }),

  staffRoute('patch', '/v1/contact/staff/:id/base', ({ world, params, body }) => {
    // Optional fields that are left out come back as 0 or empty text and overwrite the stored
    // values, so a caller must send the full form to keep them. Unlike staffForm, this one accepts
    // gender 0.
    const form = read(body, {
      name: text('姓名', 20),
      gender: oneOf('性别', [0, 1, 2]),
      entryDate: optional(number('入职日期'), 0),
      avatar: optional(text('头像'), ''),
      teachingStartYear: optional(number('从教年份'), 0),
      education: optional(number('学历'), 0),
      professionalTitle: optional(number('职称'), 0),
    });
    Object.assign(findStaff(world, params.id), form);
  }),

  staffRoute('patch', '/v1/contact/staff/class/batch', ({ world, body }) => {
    const form = read(body, { staff_ids: list('老师', id('老师')), class_ids: list('班级', id('班级')) });
    // Looks up each class before any member changes.
    const classIds = form.class_ids.map((one) => findClass(world, one).id);
    // Replaces the classes rather than adding to them. Each member gets a separate array, so a
    // later change to one member's list can't reach the others.
    for (const member of form.staff_ids.map((one) => findStaff(world, one))) member.classIds = [...classIds];
  }),

  staffRoute('patch', '/v1/contact/staff/leave', ({ world, user, body }) => {
    const form = read(body, {
      ids: list('老师', id('老师')),
      leaveTime: number('离职时间'),
      reason: text('离职原因', 200),
    });
    const failureList: { name: string; reason: string }[] = [];
    // The whole list is looked up before the loop starts, so a failed lookup removes nobody.
    for (const member of form.ids.map((one) => findStaff(world, one))) {
      // Administrators and the caller stay and are reported by name, while the others leave, so a
      // request can succeed in part. An administrator who lists themselves gets the
      // administrator's reason, as that test comes first.
      if (isAdmin(world, member)) failureList.push({ name: member.name, reason: '管理员不能离职' });
      else if (String(member.id) === user.userInfo.teacherId) {
        failureList.push({ name: member.name, reason: '不能为自己办理离职' });
      } else school(world).staff.delete(member.id);
    }
    return { failureList };
  }),
];

/** A member of staff as lists show them. */
export const staffRow = (world: World, { id, name, avatar, mobile, roleId }: Staff) => ({
  id,
  name,
  avatar,
  mobile,
  roleName: school(world).roles.find((role) => role.id === roleId)?.roleName ?? '',
});

const allStaff = (world: World) => [...school(world).staff.values()];
/**
 * A lastLoginTime of 0 means that the member has never logged in, which is what counts as not
 * activated.
 */
const unactivated = (world: World) => allStaff(world).filter(({ lastLoginTime }) => lastLoginTime === 0);

/**
 * Asks only for classIds, so the details route can call it after it has split the record. The
 * order is that of the school's classes, not of classIds.
 */
const teachList = (world: World, { classIds }: Pick<Staff, 'classIds'>) =>
  allClasses(world)
    .filter((one) => classIds.includes(one.id))
    .map((one) => ({ classId: one.id, className: one.name, gradeName: one.grade.name }));

/** The staff form as it is sent, checked against the school. */
function staffForm(world: World, body: unknown, member?: Staff) {
  const form = read(body, {
    name: text('姓名', 20),
    title: text('称谓', 20),
    mobile: mobile('手机号码'),
    gender: oneOf('性别', [1, 2]),
    entryDate: optional(number('入职日期'), 0),
    roleId: id('角色'),
    deptIds: list('部门', id('部门')),
    classIds: optional(list('班级', id('班级')), member?.classIds ?? []),
    cardList: optional(list('考勤卡', cardNumber('考勤卡号')), member?.cardList ?? []),
  });
  // For a new hire member is undefined, so there is no present owner for these two checks to
  // consider.
  checkStaffMobile(world, form.mobile, member);
  checkCards(world, form.cardList, member);
  if (!school(world).roles.some((role) => role.id === form.roleId)) refuse(400, '该角色不存在');
  if (!form.deptIds.every((one) => allDepartments(world).some((known) => known.id === one)))
    refuse(400, '该部门不存在');
  // Called only to check the id, so the result is dropped. It must stay before the return, since
  // callers store the form straight away.
  for (const one of form.classIds) findClass(world, one);
  return form;
}
