import { relationsFilter } from '#/utils/codeTables';
import { isMobile } from '#/utils/text';

/** The typed numbers, by the code of the relation. */
export type Numbers = Record<number, string>;

type Invited = { mobile: string; relation: number };

/** Those relatives for whom a number was typed. */
export const invitedOf = (relations: readonly number[], numbers: Numbers): Invited[] =>
  relations.flatMap((relation) => (numbers[relation] ? { mobile: numbers[relation], relation } : []));

/** Returns a message for the user if the relatives can't be invited like this, else undefined. */
export function checkInvited(invited: readonly Invited[]) {
  const wrong = invited.findLast(({ mobile }) => !isMobile(mobile));
  if (wrong) return `${relationsFilter(wrong.relation)}的手机号格式有误，请确认`;
  if (invited.length === 0) return '请填写需要邀请的亲人手机号';
  if (new Set(invited.map(({ mobile }) => mobile)).size < invited.length) return '输入的手机号有重复项，请确认';
  return undefined;
}
