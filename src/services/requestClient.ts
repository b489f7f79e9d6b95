import axios, { AxiosError } from 'axios';
import { toast } from '../kit/toast';
import { settings } from '../settings';
import { userStore } from '../store/userStore';
import { brand } from '../utils/build';

type Request = { url: string; method: string; params?: object; data?: unknown };

const SYSTEM_ERROR = '系统错误，请稍后再试';

/** Why a request failed, in words for the user. It holds no headers, so that the token can't reach a log through it. */
export class RequestError extends Error {
  override name = 'RequestError';
  /** The server's answer, if there was one. */
  readonly status?: number;
  readonly data?: unknown;

  constructor(message: string, status?: number, data?: unknown) {
    super(message);
    this.status = status;
    this.data = data;
  }
}

/**
 * Sends a request with the user's headers, and resolves with the answer's body. A failure has been shown to the user
 * when the promise rejects. A request is sent once: what it does may have happened although no answer came.
 */
export async function requestClient<T = unknown>(request: Request): Promise<T> {
  try {
    return (await send(request)) as T;
  } catch (error) {
    const failure = error instanceof RequestError ? error : new RequestError(describe(error));
    toast.middle(failure.message);
    throw failure;
  }
}

async function send({ url, method, params, data }: Request): Promise<unknown> {
  const { status, data: text } = await client.request<string>({
    url,
    method,
    params,
    data: data ?? (method.toLowerCase() === 'post' ? {} : undefined),
    headers: userHeaders(),
  });
  const body = readBody(text, status);
  if (status >= 200 && status < 300) return body;
  throw new RequestError(wordsOf(body) || SYSTEM_ERROR, status, body);
}

const client = axios.create({
  timeout: 30_000,
  headers: { bid: 'app' },
  responseType: 'text',
  transformResponse: [], // `readBody` tells a page of a gateway from an answer of the platform
  validateStatus: null,
  transitional: { clarifyTimeoutError: true },
});

function userHeaders() {
  const { Authorization, Version, Env, appType, AcceptLanguage } = userStore.getState();
  return {
    Authorization,
    Version,
    Env,
    Brand: brand,
    OS: settings.os,
    'App-Type': appType,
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

/** What the server says about a failure. */
function wordsOf(body: unknown) {
  if (typeof body === 'string') return body;
  const message = (body as { message?: unknown } | null)?.message;
  return message ? String(message) : '';
}

/** What is known when no answer came. */
function describe(error: unknown) {
  if (!(error instanceof AxiosError) || !error.request) return SYSTEM_ERROR;
  return error.code === AxiosError.ETIMEDOUT ? '请求超时，请稍后再试' : '网络连接失败，请检查网络';
}
