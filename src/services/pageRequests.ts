import { type UserState, userStore } from '#/store/userStore';
import type { Request } from './requestClient';

/** The page that sends something: whose it is, and the root view that it lies in. */
type SendingPage = { user: UserState; root?: symbol };

let sending: SendingPage | undefined;
/** Pages whose work is under way. */
const working = new Set<SendingPage>();
/** Work may never end, as a payment that the host forgets: after this long, in ms, it stands in nobody's way. */
const LONGEST = 300_000;

/** Lets the request client know which page sends what `send` sends before its first wait. */
export function sendFrom<Answer>(page: SendingPage, send: () => Answer): Answer {
  sending = page;
  try {
    return send();
  } finally {
    sending = undefined;
  }
}

/** Lets the request client know which page does work of several requests, however long it takes. */
export async function workFrom<Answer>(page: SendingPage, work: () => Promise<Answer>): Promise<Answer> {
  working.add(page);
  const limit = setTimeout(() => working.delete(page), LONGEST);
  try {
    return await sendFrom(page, work);
  } finally {
    clearTimeout(limit);
    working.delete(page);
  }
}

let isQuiet = false;

/** For questions that nobody has pressed for: their failure isn't told. It holds for what `ask` sends before its first wait. */
export function quietly<Answer>(ask: () => Answer) {
  isQuiet = true;
  try {
    return ask();
  } finally {
    isQuiet = false;
  }
}

export const isAskedQuietly = () => isQuiet;

export const isAtWork = (page: SendingPage) => working.has(page);

/** The pages that may be sending now. After an `await` nobody can tell which one it is: all with work under way count. */
export const sendingPages = () => (sending ? [sending] : [...working]);

/**
 * Why a page may not send this, in words for the user. The platform answers a request that names no child for the one that
 * the host follows now: a page of another child would show or change the wrong one.
 */
export function objectionTo(request: Request, { user }: SendingPage) {
  const host = userStore.getState();
  if (user.instId !== host.instId || user.userId !== host.userId) return '登录账号已更换，请重新打开本页';
  if (user.studentId === host.studentId || request.isForAnyChild || names(request, user.studentId)) return undefined;
  return `当前已切换到${host.studentName}，请重新打开本页`;
}

/** What a child's id stands under. */
const ofChild = /^sid$|(stu|students?|child|user)(Ids?)?$/i;

/** Whether it says itself which child it is about, in its address ("students/521", "sid=521") or in what it sends. */
const names = ({ url, params, data }: Request, id: string) =>
  url.split(/[/?&=]/).some((part, place, parts) => part === id && ofChild.test(parts[place - 1] ?? '')) ||
  holds([params, data], id);

const holds = (value: unknown, id: string, name = ''): boolean =>
  typeof value === 'object' && value !== null
    ? Object.entries(value).some(([key, inner]) => holds(inner, id, Array.isArray(value) ? name : key))
    : ofChild.test(name) && String(value) === id;
