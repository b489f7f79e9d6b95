import type { Id } from '#/services/serviceAddresses';
import { isPrincipal, isStaff, type UserState } from '#/store/userStore';

/** The page of the album that the user looks at, as the hosted page reports it. */
export type PageInView = {
  /**
   * What kind of page it is: 1 the school, 2 the teachers, 3 the child's profile, 4 the family, 5 the parents' words, 6 the
   * teacher's words, 7 the evaluation report, 8 a theme, 9 the cover, 10 the principal, 11 to 13 the graduation season. The
   * school's settings number them alike, but for the principal: 8.
   */
  tmpType: number;
  /** Of a theme's page: who wrote its records, 1 staff or 2 parents. */
  editType: number;
  /** Of a theme's page: a text on its title page, a number where its records stand. */
  themeId: Id;
  /** A theme's page names all its records. */
  recordId?: Id | Id[];
};

export const noPage: PageInView = { tmpType: 0, editType: 0, themeId: '' };

/** What a message says of the page in view; what it leaves open stays as it was, except the record. */
export function readPage(message: Record<string, unknown>, before: PageInView): PageInView {
  const { tmpType, editType, themeId, recordId } = message;
  return {
    tmpType: Number(tmpType) || before.tmpType,
    editType: Number(editType) || before.editType,
    themeId: isId(themeId) ? themeId : before.themeId,
    recordId: isId(recordId) ? recordId : Array.isArray(recordId) ? recordId.filter(isId) : undefined,
  };
}

/** An empty one names nothing. */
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

/** Who may change the page, and what the others are told. */
export function ruleOf({ tmpType, editType, themeId }: PageInView): Rule {
  if (tmpType !== 8) return rules[tmpType] ?? byNobody;
  const isByParents = editType === 2 && typeof themeId === 'number';
  return { tip: themeTips[editType], mayEdit: (user) => isStaff(user) || isByParents };
}

/** By `editType`. */
const themeTips: Record<number, string> = { 1: '此页面内容由老师修改', 2: '此页面内容由家长添加' };
