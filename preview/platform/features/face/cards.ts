import { userIdOf } from '../../core/account.ts';
import { cardNumber, id, list, oneOf, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, route } from '../../core/router.ts';
import { checkCards } from '../../school/cards.ts';
import { ownStudent } from '../../school/family.ts';
import type { Staff, Student } from '../../school/records.ts';
import { findStaff } from '../../school/school.ts';

export const attendanceCardRoutes = [
  route('get', '/v1/contact/cards', (call) => ({ cardList: ownerOf(call, read(call.query, owner)).cardList })),
  /** Replaces all cards of the person. */
  route('patch', '/v1/contact/cards/:id', (call) => {
    const { cardList, userType } = read(call.body, { ...owner, cardList: list('考勤卡', cardNumber('考勤卡号')) });
    const person = ownerOf(call, { id: Number(call.params.id), userType });
    checkCards(call.world, cardList, person);
    person.cardList = cardList;
  }),
];

/** `userType`: 0 a child, 1 a member of staff. */
const owner = { id: id('人员'), userType: oneOf('人员类型', [0, 1]) };

/** A child whom the user may see, or the member of staff who asks; refuses all others. */
function ownerOf(call: Asker, { id, userType }: { id: number; userType: 0 | 1 }): Staff | Student {
  if (userType === 0) return ownStudent(call, id);
  const isOwn = call.user.app === 'teacher' && id === userIdOf(call.user);
  return isOwn ? findStaff(call.world, id) : refuse(403, '只能管理自己的考勤卡');
}
