import { type UserState, userStore } from '#/store/userStore';
import type { Request } from './requestClient';

/** The page that sends a request: its user, and its root view. */
type SendingPage = { user: UserState; root?: symbol };

let sending: SendingPage | undefined;
/** Pages whose `runFromPage` is still running. */
const workingPages = new Set<SendingPage>();
/** After this time, in ms, work no longer counts as running: it never ends if the host closes a page with an open question. */
const MAX_WORK_TIME = 300_000;

/** Tells the request client which page sends the requests that `send` makes before its first `await`. */
export function sendFromPage<Answer>(page: SendingPage, send: () => Answer): Answer {
  sending = page;
  try {
    return send();
  } finally {
    sending = undefined;
  }
}

/** Tells the request client which page sends the requests of `work`, also those after an `await`. */
export async function runFromPage<Answer>(page: SendingPage, work: () => Promise<Answer>): Promise<Answer> {
  workingPages.add(page);
  const limit = setTimeout(() => workingPages.delete(page), MAX_WORK_TIME);
  try {
    return await sendFromPage(page, work);
  } finally {
    clearTimeout(limit);
    workingPages.delete(page);
  }
}

let isQuiet = false;

/** Shows no message if a question fails that the user didn't ask for. Applies to what `ask` sends before its first `await`. */
export function quietly<Answer>(ask: () => Answer) {
  isQuiet = true;
  try {
    return ask();
  } finally {
    isQuiet = false;
  }
}

export const isAskedQuietly = () => isQuiet;

/**
 * The pages that may be sending the current request. After an `await` that can be any page whose work is running, but a request
 * that names a child comes from a page of that child.
 */
export function sendingPages(request: Request) {
  if (sending) return [sending];
  const pages = [...workingPages];
  const pagesOfChild = pages.filter(({ user }) => namesChild(request, user.studentId));
  return pagesOfChild.length > 0 ? pagesOfChild : pages;
}

/**
 * Returns why the page may not send the request, as a message for the user, or undefined if it may. A request that names no
 * child applies to the child that is selected in the host: a page of another child would show or change the wrong data.
 */
export function blockedReason(request: Request, { user }: SendingPage) {
  const host = userStore.getState();
  if (user.instId !== host.instId || user.userId !== host.userId) return '登录账号已更换，请重新打开本页';
  if (user.studentId === host.studentId || request.isForAnyChild || namesChild(request, user.studentId))
    return undefined;
  return `当前已切换到${host.studentName}，请重新打开本页`;
}

/**
 * Matches a key, or a path segment, that is followed by a child's id. Other keys that end in "User" can be followed by the id of
 * a teacher or a parent, which can be the same number.
 */
const childKey = /^(sid|userId|statisUser|leaveUser)$|(stu|students?|child)(Ids?)?$/i;

/** Whether the request itself names the child, in its address ("students/521", "sid=521") or in its data. */
const namesChild = ({ url, params, data }: Request, id: string) =>
  url.split(/[/?&=]/).some((part, place, parts) => part === id && childKey.test(parts[place - 1] ?? '')) ||
  containsChild([params, data], id);

const containsChild = (value: unknown, id: string, name = ''): boolean =>
  typeof value === 'object' && value !== null
    ? Object.entries(value).some(([key, inner]) => containsChild(inner, id, Array.isArray(value) ? name : key))
    : childKey.test(name) && String(value) === id;
