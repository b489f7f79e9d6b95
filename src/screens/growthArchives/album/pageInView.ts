import type { Id } from '#/services/serviceAddresses';
import { isPrincipal, isStaff, type UserState } from '#/store/userStore';

/** The page of the album that the user looks at, as the hosted page reports it. */
export type PageInView = {
  /**
   * The kind of page: 1 the school, 2 the teachers, 3 the child's profile, 4 the family, 5 the parents' words, 6 the teacher's
   * words, 7 the evaluation report, 8 a theme, 9 the cover, 10 the principal, 11 to 13 the graduation season. The school's
   * settings use the same numbers, except for the principal, who is 8 there.
   */
  tmpType: number;
  /** Of a theme's page: who wrote its records, 1 staff or 2 parents. */
  editType: number;
  /** Of a theme's page: a string on the theme's title page, a number on the pages with its records. */
  themeId: Id;
  /** On a theme's page, the ids of all its records. */
  recordId?: Id | Id[];
};

export const noPage: PageInView = { tmpType: 0, editType: 0, themeId: '' };

/** Reads the page in view from a message. Values that the message doesn't contain stay the same, except `recordId`. */
export function readPage(message: Record<string, unknown>, before: PageInView): PageInView {
  const { tmpType, editType, themeId, recordId } = message;
  return {
    tmpType: Number(tmpType) || before.tmpType,
    editType: Number(editType) || before.editType,
    themeId: isId(themeId) ? themeId : before.themeId,
    recordId: isId(recordId) ? recordId : Array.isArray(recordId) ? recordId.filter(isId) : undefined,
  };
}

/** An empty value is no id. */
export const isId = (value: unknown): value is Id =>
  Boolean(value) && (typeof value === 'string' || typeof value === 'number');

type Rule = { tip?: string; mayEdit: (user: Pick<UserState, 'userRole'>) => boolean };

const byPrincipal: Rule = { tip: '此页面由园长修改', mayEdit: isPrincipal };
const byStaff: Rule = { tip: '此页面内容由老师修改', mayEdit: isStaff };
const byAll: Rule = { mayEdit: () => true };
const byNobody: Rule = { mayEdit: () => false };

const rules: Record<number, Rule> = {
  1: byPrincipal,
  2: byStaff,
  3: byAll,
  4: byAll,
  5: byAll,
  6: byStaff,
  7: byStaff,
  10: byPrincipal,
  11: byStaff,
  12: byStaff,
  13: byStaff,
};

/** Who may edit the page, and the tip below the album. */
export function ruleOf({ tmpType, editType, themeId }: PageInView): Rule {
  if (tmpType !== 8) return rules[tmpType] ?? byNobody;
  const isByParents = editType === 2 && typeof themeId === 'number';
  return { tip: themeTips[editType], mayEdit: (user) => isStaff(user) || isByParents };
}

/** By `editType`. */
const themeTips: Record<number, string> = { 1: '此页面内容由老师修改', 2: '此页面内容由家长添加' };
