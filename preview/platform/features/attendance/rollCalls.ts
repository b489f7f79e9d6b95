/*
 * Changes the stored punches on behalf of staff: two routes add them by roll call, one takes such
 * punches back, and one marks a result as corrected. Each works out the results of a day with
 * `dayOf`, picks those that the request may touch, and then writes to the `punches` map under
 * their `recordId`. The checks come before the writes, so a refused request leaves the map as it
 * was.
 */
import { date, dateTime, id, list, number, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, checkPermission, staffRoute } from '../../core/router.ts';
import { attendance, readAttendance } from './attendance.ts';
import { peopleOf, role } from './people.ts';
import { type Role, sources } from './records.ts';

/** Punches that staff enter for others. */
export const rollCallRoutes = [
  staffRoute('post', '/v1/affairs/attendance/checkin/single', (call) => {
    const { checkUserId, ...rollCall } = read(call.body, { ...rollCallFields, checkUserId: id('人员') });
    callRoll(call, [checkUserId], rollCall);
  }),

  staffRoute('post', '/v1/affairs/attendance/checkin/batch', (call) => {
    const { checkUserIds, ...rollCall } = read(call.body, {
      ...rollCallFields,
      checkUserIds: list('人员', id('人员')),
    });
    callRoll(call, checkUserIds, rollCall);
  }),

  staffRoute('post', '/v1/affairs/attendance/checkin/cancel', (call) => {
    const form = read(call.body, { cancelRecordIds: list('点名记录', text('点名记录')), date: date('日期') });
    const { dayOf } = readAttendance(call.world);
    // The form names no role, so the ids are looked up among both staff and children.
    const called = [...peopleOf(call, 1), ...peopleOf(call, 2)]
      .flatMap((person) => dayOf(person, form.date).results)
      .filter(({ recordId, punch }) => form.cancelRecordIds.includes(recordId) && punch?.source === sources.rollCall);
    // One id without a match refuses the whole request before anything is deleted: three ids, one
    // of them for an app punch, give 2 < 3.
    if (called.length < form.cancelRecordIds.length) refuse(400, '只能取消当天点名的签到');
    for (const { recordId } of called) attendance(call.world).punches.delete(recordId);
  }),

  staffRoute('put', '/v1/affairs/attendance/correction/modify', (call) => {
    checkPermission(call, 'attendance_modify', '修改考勤结果');
    const { modifyUser, modifyRole, modifyDate, timeSlotNum } = read(call.body, {
      modifyUser: id('人员'),
      modifyRole: role,
      modifyDate: dateTime('考勤时间'),
      timeSlotNum: number('班次'),
    });
    const [person] = peopleOf(call, modifyRole, { userIds: [modifyUser] });
    if (!person) return refuse(403, '只能修改任教班级的考勤结果');
    const { results } = readAttendance(call.world).dayOf(person, modifyDate.slice(0, 10));
    const result = results.find(({ slot }) => slot.timeSlotNum === timeSlotNum);
    if (!result || result.status < 2) return refuse(400, '该考勤结果无需修改');
    // A missing punch gets the due time of its slot, such as 08:00 for the first slot of staff. An
    // existing one keeps its time and photo, and only its source changes.
    const { punch = { time: result.slot.time } } = result;
    attendance(call.world).punches.set(result.recordId, { ...punch, source: sources.correction });
  }),
];

const rollCallFields = {
  checkUserRole: role,
  timeSlotNum: number('班次'),
  checkTime: dateTime('签到时间'),
  checkPhoto: optional(text('照片')),
};

type RollCall = { checkUserRole: Role; timeSlotNum: number; checkTime: string; checkPhoto?: string };

/** Adds a punch for those who have none. People who have punched by themselves meanwhile keep their own. */
function callRoll(call: Call, userIds: number[], { checkUserRole, timeSlotNum, checkTime, checkPhoto }: RollCall) {
  const { dayOf, today } = readAttendance(call.world);
  const date = checkTime.slice(0, 10);
  if (date > today) refuse(400, '不能提前点名');
  // Only empty results of this slot are filled. If two of five people have punched, the other
  // three get a punch; the request fails only when nobody is left.
  const missing = peopleOf(call, checkUserRole, { userIds }).flatMap((person) =>
    dayOf(person, date).results.filter(({ slot, punch }) => slot.timeSlotNum === timeSlotNum && !punch),
  );
  if (missing.length === 0) refuse(400, '所选人员已签到或当天无需签到');
  // All the records share this one object, so a later change to one person's punch must store a
  // copy, as the correction route does.
  const punch = { time: checkTime.slice(11, 16), source: sources.rollCall, photo: checkPhoto };
  for (const { recordId } of missing) attendance(call.world).punches.set(recordId, punch);
}
