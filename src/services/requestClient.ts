import { isCurrentRoot } from '#/kit/overlay/rootViews';
import { toast } from '#/kit/toast';
import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { queryOf } from '#/utils/address';
import { brand } from '#/utils/build';
import { syncPlatformTime } from '#/utils/platformTime';
import { readHostAccount } from './hostAccount';
import { blockedReason, isAskedQuietly, sendingPages } from './pageRequests';
import { needsUserHeaders } from './serviceAddresses';

export type Request = {
  url: string;
  method: string;
  params?: object;
  data?: unknown;
  /** The answer is the same for every child, so a page may send it although the host has switched to another child. */
  isForAnyChild?: boolean;
};

/** For the whole request, including its response, in ms. */
const TIMEOUT = 30_000;
/** How long a question is repeated while the platform can't be reached, in ms. Only then does the user see a message. */
const RETRY_TIME = 2000;
/** The pause before a question is repeated for the first time, in ms. Each further pause is three times as long. */
const FIRST_PAUSE = 100;
/** How long a host may take to say who is signed in, in ms. */
const HOST_ANSWER_LIMIT = 2000;
const SYSTEM_ERROR = '系统错误，请稍后再试';

/** Why a request failed, with a `message` for the user. It contains no headers, so that the token can't get into a log. */
export class RequestError extends Error {
  override name = 'RequestError';
  /** The platform's answer, if there was one; also 408 if it took too long. */
  readonly status?: number;
  readonly data?: unknown;

  constructor(message = SYSTEM_ERROR, status?: number, data?: unknown) {
    super(message);
    this.status = status;
    this.data = data;
  }

  /** The platform's own message about the failure; "" if there is none. */
  get platformMessage() {
    return messageOf(this.data);
  }

  /** The platform has understood the request and refuses it. */
  get isRefusal() {
    const status = this.status ?? 0;
    return status >= 400 && status < 500 && !noRefusal.includes(status);
  }
}

/** The platform has answered, but the answer can't be read. */
export const unreadable = () => new RequestError(undefined, 200);

/** A change was sent, but no response came: nobody knows whether the change was made. */
export class LostAnswer extends RequestError {
  constructor() {
    super('网络中断，可能已提交成功');
  }
}

/** Expired login, slow request, too many requests: with these, the platform hasn't refused the request itself. */
const noRefusal = [401, 408, 429];
/** A gateway got no answer from the server: as with a broken connection, the server may have made the change. */
const gatewayErrors = [502, 504];

let changes = 0;

/** How many changes have been sent so far. A refusal counts too: it often means that somebody else has changed something. */
export const countChanges = () => changes;

/**
 * Sends a request with the user's headers, and resolves with the response's body. When the promise rejects, the user has
 * already seen a message.
 *
 * A change is sent only once, because it may have been made although no response came. A `question` is repeated, without a
 * message, while the platform can't be reached. After an expired login has been renewed, both are sent again: the platform
 * does nothing for an expired login.
 */
export async function requestClient<T = unknown>(request: Request, isQuestion = false): Promise<T> {
  const pages = sendingPages(request);
  const isQuiet = isAskedQuietly();
  const isWrite = !isQuestion; // some changes are GET requests
  const checkAccount = () => {
    const reason = pages.map((page) => blockedReason(request, page)).find(Boolean);
    if (reason) throw new RequestError(reason);
  };
  const abort = new AbortController();
  const limit = setTimeout(() => abort.abort(), TIMEOUT);
  try {
    checkAccount();
    if (isWrite) changes += 1;
    const sendSigned = () => sendWithLogin(request, abort.signal, checkAccount);
    const answer = await (isQuestion ? repeat(sendSigned, abort.signal) : sendSigned());
    if (isQuestion) checkAccount(); // another child may have been selected in the host
    return answer as T;
  } catch (error) {
    const failure = failureOf(error, isWrite, abort.signal.aborted);
    if (failure.isRefusal) changes += 1;
    // No message if the page that asked is in a covered root view.
    const isCovered = pages.some(({ root }) => root && !isCurrentRoot(root));
    if (isQuestion && (isQuiet || isCovered)) throw failure;
    return fail(failure);
  } finally {
    clearTimeout(limit);
  }
}

function failureOf(error: unknown, isWrite: boolean, isLate: boolean) {
  const isAnswered = error instanceof RequestError;
  if (isWrite && (!isAnswered || gatewayErrors.includes(Number(error.status)))) return new LostAnswer();
  if (isAnswered) return error;
  return isLate ? new RequestError('请求超时，请稍后再试', 408) : new RequestError('网络连接失败，请检查网络');
}

/** Shows why a request failed, and throws the error. */
export function fail(failure: RequestError): never {
  toast.middle(failure.message);
  throw failure;
}

/** Repeats a question until the platform answers it, or `RETRY_TIME` is over. */
async function repeat(sendQuestion: () => Promise<unknown>, signal: AbortSignal) {
  const end = performance.now() + RETRY_TIME;
  for (let pause = FIRST_PAUSE; ; pause *= 3) {
    try {
      return await sendQuestion();
    } catch (error) {
      const isRefused = error instanceof RequestError && (error.status ?? 0) < 500;
      if (isRefused || signal.aborted || performance.now() + pause > end) throw error;
    }
    await new Promise((resume) => setTimeout(resume, pause));
  }
}

/**
 * Sends a request, and sends it again if the login had expired and the host has renewed it. `checkAccount` throws if
 * somebody else has signed in since.
 */
async function sendWithLogin(request: Request, signal: AbortSignal, checkAccount: () => void) {
  const login = userStore.getState().Authorization;
  try {
    return await send(request, signal);
  } catch (error) {
    if (!(error instanceof RequestError && error.status === 401 && (await isRenewed(login)))) throw error;
    checkAccount();
    return send(request, signal);
  }
}

/** Asks the host whether it has a newer login than this one. */
export async function isRenewed(login: string) {
  const timeout = new Promise((resolve) => setTimeout(resolve, HOST_ANSWER_LIMIT));
  await Promise.race([readHostAccount().catch(() => {}), timeout]);
  return userStore.getState().Authorization !== login;
}

async function send({ url, method, params, data }: Request, signal: AbortSignal): Promise<unknown> {
  const verb = method.toUpperCase(); // `fetch` doesn't convert "patch" to upper case, and servers refuse it
  const body = data ?? (verb === 'POST' ? {} : undefined);
  const answer = await fetch(url + queryOf(params), {
    method: verb,
    headers: {
      ...(needsUserHeaders(url) && userHeaders()),
      ...(body !== undefined && { 'Content-Type': 'application/json' }),
    },
    body: body === undefined ? undefined : JSON.stringify(body),
    signal,
    credentials: 'omit', // the phone may still have cookies of the previous user
  });
  const content = readBody(await answer.text(), answer.status);
  if (content && needsUserHeaders(answer.url)) syncPlatformTime(answer); // not from the login page of a public WiFi
  if (answer.ok) return content ?? ''; // null has no fields to read
  throw new RequestError(messageOf(content) || SYSTEM_ERROR, answer.status, content);
}

function userHeaders() {
  const { Authorization, Version, Env, appType, AcceptLanguage } = userStore.getState();
  return {
    bid: 'app',
    Authorization,
    Version,
    Env,
    Brand: String(brand),
    OS: settings.os,
    'App-Type': String(appType),
    'Accept-Language': AcceptLanguage,
  };
}

function readBody(text: string, status: number): unknown {
  if (!text) return text;
  try {
    return JSON.parse(text);
  } catch {
    throw new RequestError(SYSTEM_ERROR, status);
  }
}

/** The platform's message in the body of a failed request; "" if there is none. */
function messageOf(body: unknown) {
  if (typeof body === 'string') return body;
  const message = (body as { message?: unknown } | null)?.message;
  return message ? String(message) : '';
}
