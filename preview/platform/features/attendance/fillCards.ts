import { userKeyOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { date, id, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, route, staffRoute } from '../../core/router.ts';
import {
  approverOf,
  decide,
  describeUser,
  findApplication,
  newApplication,
  statusOf,
  timeNow,
} from './applications.ts';
import { attendance, readAttendance } from './attendance.ts';
import { personOf, userAsPerson } from './people.ts';
import { type FillCard, recordIdOf, sources } from './records.ts';
import { dueTimeOf } from './shifts.ts';

export const fillCardRoutes = [
  /** The missing punches for which the user can apply, newest first. */
  route('get', '/v1/affairs/attendance/correction/missList', (call) => {
    const { monthOf, today } = readAttendance(call.world);
    const lastMonth = moment(today).subtract(1, 'month').format('YYYY-MM');
    const days = [lastMonth, today.slice(0, 7)].flatMap((month) => monthOf(month)(userAsPerson(call)));
    const missing = days.flatMap(({ date, results }) =>
      results
        .filter(({ status, isRequested }) => status === 4 && !isRequested)
        .map(({ recordId, slot }) => ({
          recordId,
          signDate: date,
          signTime: slot.time,
          weekday: moment(date).day(),
          timeSlotNum: slot.timeSlotNum,
        })),
    );
    return { data: pageOf(missing.reverse(), call.query).list };
  }),

  route('post', '/v1/affairs/attendance/correction/apply', (call) => {
    const { signDate, timeSlotNum, reason, imgUrl, auditUser } = read(call.body, {
      signDate: date('补卡日期'),
      timeSlotNum: number('补卡班次'),
      reason: text('补卡理由', 100),
      imgUrl: optional(text('图片'), ''),
      auditUser: id('审核人'),
    });
    const person = userAsPerson(call);
    const { results } = readAttendance(call.world).dayOf(person, signDate);
    const missing = results.find(({ slot, status }) => slot.timeSlotNum === timeSlotNum && status === 4);
    if (!missing) return refuse(400, '该班次没有缺卡');
    if (missing.isRequested) refuse(400, '该班次的补卡正在审批中');
    attendance(call.world).fillCards.push({
      ...newApplication(call, person, approverOf(call, person, auditUser)),
      ...{ signDate, timeSlotNum, reason, picture: imgUrl, withdrawTime: '' },
    });
  }),

  route('get', '/v1/affairs/attendance/correction/detail', (call) => {
    const card = findCard(call, call.query);
    const { name, avatar, gradeName, className } = personOf(call, card.role, card.userId);
    const applicant = describeUser(call.world, card.applicant);
    const approver = describeUser(call.world, `staff ${card.auditId}`);
    const isOfMonth = ({ userId, role, createTime }: FillCard) =>
      userId === card.userId && role === card.role && createTime.slice(0, 7) === card.createTime.slice(0, 7);
    const isWithdrawn = card.state === 'withdrawn';
    return {
      data: {
        ...{ id: card.id, status: statusOf(card), reason: card.reason, rejectReason: card.rejectReason },
        ...{ name, applicantUserId: applicant.id, applicantUserAvatar: avatar, classList: [{ gradeName, className }] },
        ...{ createTime: card.createTime, createUserId: applicant.id, createUserName: applicant.name },
        ...{ signDate: card.signDate, weekday: moment(card.signDate).day(), signTime: dueTimeOf(card) },
        ...{ imgUrl: card.picture, monthCount: attendance(call.world).fillCards.filter(isOfMonth).length },
        ...{ auditUserId: card.auditId, auditUserName: approver.name, auditUserAvatar: approver.avatar },
        auditTime: card.auditTime,
        revokeUserId: isWithdrawn ? applicant.id : 0,
        revokeUserName: isWithdrawn ? applicant.name : '',
        revokeUserAvatar: isWithdrawn ? applicant.avatar : '',
        revokeTime: card.withdrawTime,
      },
    };
  }),

  staffRoute('post', '/v1/affairs/attendance/correction/approval', (call) => {
    const card = findCard(call, call.body);
    const { status, rejectReason } = read(call.body, {
      status: oneOf('审批结果', [1, 3]),
      rejectReason: optional(text('驳回理由', 500), ''),
    });
    decide(call, card, { isAgreed: status === 1, rejectReason });
    const { punches } = attendance(call.world);
    const record = recordIdOf(card.role, card.userId, card.signDate, card.timeSlotNum);
    if (status === 1 && !punches.get(record)) punches.set(record, { time: dueTimeOf(card), source: sources.fillCard });
  }),

  route('put', '/v1/affairs/attendance/correction/undo', (call) => {
    const card = findCard(call, call.body);
    if (card.applicant !== userKeyOf(call.user)) refuse(403, '只能撤销自己的申请');
    if (card.state !== 'pending') refuse(400, '该申请已处理');
    card.state = 'withdrawn';
    card.withdrawTime = timeNow(call.world);
  }),
];

const findCard = (call: Call, source: unknown) =>
  findApplication(call, attendance(call.world).fillCards, read(source, { id: id('补卡申请') }).id);
