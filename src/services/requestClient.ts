import { isCurrentRoot } from '#/kit/overlay/rootViews';
import { toast } from '#/kit/toast';
import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { queryOf } from '#/utils/address';
import { brand } from '#/utils/build';
import { learnTime } from '#/utils/platformTime';
import { readHostAccount } from './hostAccount';
import { isAskedQuietly, isAtWork, objectionTo, sendingPages } from './pageRequests';
import { knowsUser } from './serviceAddresses';

export type Request = {
  url: string;
  method: string;
  params?: object;
  data?: unknown;
  /** The answer is the same whichever child the host follows: a page of another child may send it too. */
  isForAnyChild?: boolean;
};

/** For the whole request, its answer included. */
const TIMEOUT = 30_000;
/** How long, in ms, a break in the connection may last without anybody hearing of it. */
const GAP = 2000;
/** Before a question is repeated first, in ms; each further pause is three times as long. */
const PAUSE = 100;
/** How long a host may take to say who is signed in, in ms. */
const HOST_TIME = 2000;
const SYSTEM_ERROR = '系统错误，请稍后再试';

/** Why a request failed, in words for the user. It holds no headers, so that the token can't reach a log through it. */
export class RequestError extends Error {
  override name = 'RequestError';
  /** The platform's answer, if there was one. */
  readonly status?: number;
  readonly data?: unknown;

  constructor(message = SYSTEM_ERROR, status?: number, data?: unknown) {
    super(message);
    this.status = status;
    this.data = data;
  }

  /** What the platform says about it, if anything. */
  get words() {
    return wordsOf(this.data);
  }

  /** The platform has understood, and says no. */
  get isRefusal() {
    const status = this.status ?? 0;
    return status >= 400 && status < 500 && !unheard.includes(status);
  }
}

/** The platform has answered, and nothing that can be read. */
export const unreadable = () => new RequestError(undefined, 200);

/** Something was to be changed, and no answer tells whether it was. */
export class LostAnswer extends RequestError {
  constructor() {
    super('网络中断，可能已提交成功');
  }
}

/** A login that has to be renewed, a request that came too slowly or too soon: these say nothing of what was asked. */
const unheard = [401, 408, 429];
/** A gateway that waits for a silent server knows as little as a broken connection. */
const silent = [502, 504];

let changes = 0;

/** How often something has been changed from here, or others were found to have changed it. */
export const countChanges = () => changes;

/**
 * Sends a request with the user's headers, and resolves with the answer's body. A failure has been shown to the user
 * when the promise rejects. A request is sent once: what it does may have happened although no answer came. Only a
 * `question` is repeated, in silence, when the platform can't be reached. With a login that has been renewed both are sent
 * again: what the platform refused for the old one, it hasn't done.
 */
export async function requestClient<T = unknown>(request: Request, isQuestion = false): Promise<T> {
  const pages = sendingPages();
  const isQuiet = isAskedQuietly();
  const isWrite = !isQuestion; // some of them are GETs
  const refuseStranger = () => {
    const objection = pages.map((page) => objectionTo(request, page)).find(Boolean);
    if (objection) throw new RequestError(objection);
  };
  const abort = new AbortController();
  const limit = setTimeout(() => abort.abort(), TIMEOUT);
  let isAnswered = false;
  try {
    refuseStranger();
    if (isWrite) changes += 1;
    const sendSigned = () => sendWithLogin(request, abort.signal, refuseStranger);
    const answer = await (isQuestion ? repeat(sendSigned, abort.signal) : sendSigned());
    isAnswered = true;
    if (isQuestion) refuseStranger(); // the host may follow another child by now
    return answer as T;
  } catch (error) {
    const failure = failureOf(error, isWrite, abort.signal.aborted);
    if (failure.isRefusal) changes += 1;
    // No message where the page that asked is covered, or is just being opened anew for another child.
    const isUnseen = pages.some(({ root }) => root && !isCurrentRoot(root)) || (isAnswered && !pages.some(isAtWork));
    if (isQuestion && (isQuiet || isUnseen)) throw failure;
    return fail(failure);
  } finally {
    clearTimeout(limit);
  }
}

function failureOf(error: unknown, isWrite: boolean, isLate: boolean) {
  const isAnswered = error instanceof RequestError;
  if (isWrite && (!isAnswered || silent.includes(Number(error.status)))) return new LostAnswer();
  if (isAnswered) return error;
  return new RequestError(isLate ? '请求超时，请稍后再试' : '网络连接失败，请检查网络');
}

/** Shows why a request failed, and fails with it. */
export function fail(failure: RequestError): never {
  toast.middle(failure.message);
  throw failure;
}

/** Sends a question until the platform has answered it, or the gap is too long. */
async function repeat(sendQuestion: () => Promise<unknown>, signal: AbortSignal) {
  const end = performance.now() + GAP;
  for (let pause = PAUSE; ; pause *= 3) {
    try {
      return await sendQuestion();
    } catch (error) {
      const isRefused = error instanceof RequestError && (error.status ?? 0) < 500;
      if (isRefused || signal.aborted || performance.now() + pause > end) throw error;
    }
    await new Promise((resume) => setTimeout(resume, pause));
  }
}

/** Sends a request again where the host has renewed the login since; `refuseStranger` fails where somebody else is signed in. */
async function sendWithLogin(request: Request, signal: AbortSignal, refuseStranger: () => void) {
  const login = userStore.getState().Authorization;
  try {
    return await send(request, signal);
  } catch (error) {
    if (!(error instanceof RequestError && error.status === 401 && (await isRenewed(login)))) throw error;
    refuseStranger();
    return send(request, signal);
  }
}

/** Asks the host whether it has signed the user in again since. */
export async function isRenewed(login: string) {
  const late = new Promise((done) => setTimeout(done, HOST_TIME));
  await Promise.race([readHostAccount().catch(() => {}), late]);
  return userStore.getState().Authorization !== login;
}

async function send({ url, method, params, data }: Request, signal: AbortSignal): Promise<unknown> {
  const verb = method.toUpperCase(); // `fetch` leaves "patch" in small letters, which servers refuse
  const body = data ?? (verb === 'POST' ? {} : undefined);
  const answer = await fetch(url + queryOf(params), {
    method: verb,
    headers: {
      ...(knowsUser(url) && userHeaders()),
      ...(body !== undefined && { 'Content-Type': 'application/json' }),
    },
    body: body === undefined ? undefined : JSON.stringify(body),
    signal,
    credentials: 'omit', // the phone may still hold the cookies of whoever was signed in before
  });
  const content = readBody(await answer.text(), answer.status);
  if (content && knowsUser(answer.url)) learnTime(answer); // and not from a WiFi that first asks for a login
  if (answer.ok) return content ?? ''; // nothing can be taken out of null
  throw new RequestError(wordsOf(content) || SYSTEM_ERROR, answer.status, content);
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

/** What the platform says about a failure. */
function wordsOf(body: unknown) {
  if (typeof body === 'string') return body;
  const message = (body as { message?: unknown } | null)?.message;
  return message ? String(message) : '';
}
