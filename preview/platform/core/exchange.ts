import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { takeFault } from './faults.ts';
import { Refusal, Reply } from './reply.ts';
import type { PlatformRequest, Query } from './request.ts';
import type { World } from './world.ts';

type Exchange = {
  /** The world that lists the request and whose faults may affect it. Without one the request is only answered. */
  world?: World;
  /** The request's path after the service's address. */
  path: string;
  /** The origin whose pages may read the answer, or "*". */
  origin: string;
  answer(request: PlatformRequest, bytes: Buffer): unknown;
};

/** Handles one request: lists it, applies a matching fault, and answers. */
export async function exchange(req: IncomingMessage, res: ServerResponse, { world, path, origin, answer }: Exchange) {
  allowOrigin(req, res, origin);
  if (req.method === 'OPTIONS') return void res.writeHead(204).end();
  try {
    const bytes = Buffer.concat(await Array.fromAsync(req as AsyncIterable<Buffer>));
    const request: PlatformRequest = {
      method: req.method ?? 'GET',
      path,
      query: queryOf(req.url ?? ''),
      body: readBody(bytes, req.headers['content-type']),
      headers: req.headers,
    };
    const getAnswer = () => answer(request, bytes);
    if (world && (await answerByFault(world, request, res, getAnswer))) return;
    send(res, await getAnswer());
  } catch (error) {
    if (error instanceof Refusal) return send(res, { message: error.message }, error.status);
    if (req.socket.destroyed) return; // the caller has gone
    console.error(error);
    send(res, { message: '系统错误，请稍后再试' }, 500);
  }
}

/** Lists the request; true when a fault has answered it. */
async function answerByFault(world: World, request: PlatformRequest, res: ServerResponse, getAnswer: () => unknown) {
  world.requests.push(request);
  if (world.requests.length > 2000) world.requests.shift();
  const fault = takeFault(world.faults, request);
  if (fault?.delay) await wait(fault.delay);
  res.setHeader('date', world.now().toDate().toUTCString()); // after the delay, as the time may have been set meanwhile
  if (fault?.lose) await getAnswer();
  if (fault?.drop || fault?.lose) {
    // When a connection closes without a response, browsers and Android's HTTP library repeat the request by themselves, even
    // one that changes data. So they get a response that each of them refuses: some because of its status, the others because
    // of its two lengths.
    res.socket?.end('HTTP/1.1 cut\r\ncontent-length: 1\r\ncontent-length: 2\r\n\r\n');
    return true;
  }
  if (!fault || (fault.status === undefined && fault.body === undefined)) return false;
  const { status, body = {} } = fault;
  send(res, typeof body === 'string' ? new Reply(body, /^\s*</.test(body) ? 'text/html' : 'text/plain') : body, status);
  return true;
}

function send(res: ServerResponse, answer: unknown, status?: number) {
  const reply =
    answer instanceof Reply
      ? answer
      : new Reply(JSON.stringify(answer === undefined ? {} : answer), 'application/json');
  const type = /^text|json|svg/.test(reply.type) ? `${reply.type}; charset=utf-8` : reply.type;
  res.writeHead(status ?? reply.status, {
    'content-type': type,
    'content-length': Buffer.byteLength(reply.body),
    'cache-control': 'no-store',
    ...reply.headers,
  });
  res.end(reply.body);
}

function allowOrigin(req: IncomingMessage, res: ServerResponse, origin: string) {
  res.setHeader('vary', 'origin'); // a browser must not reuse the cached response of an <img> for a later fetch
  if (!req.headers.origin) return;
  res.setHeader('access-control-allow-origin', origin);
  if (origin !== '*') res.setHeader('access-control-allow-credentials', 'true');
  res.setHeader('access-control-allow-methods', 'GET, HEAD, POST, PUT, PATCH, DELETE');
  res.setHeader('access-control-allow-headers', req.headers['access-control-request-headers'] ?? '*');
  res.setHeader('access-control-expose-headers', 'content-length, content-range, date, etag');
  res.setHeader('access-control-max-age', '600');
}

/** Parses "a=1&ids[]=1&ids[]=2" to a text `a` and a list `ids`. */
function queryOf(url: string): Query {
  const values = new URLSearchParams(url.includes('?') ? url.slice(url.indexOf('?')) : '');
  return Object.fromEntries(
    [...new Set(values.keys())].map((key) => {
      const all = values.getAll(key);
      return key.endsWith('[]') ? [key.slice(0, -2), all] : [key, all.length > 1 ? all : (all[0] ?? '')];
    }),
  );
}

/** The body as a person would read it; of pictures and films only their size. */
function readBody(bytes: Buffer, type = ''): unknown {
  if (bytes.length === 0) return undefined;
  if (type && !/json|text|form/.test(type)) return `${bytes.length} bytes`;
  const text = bytes.toString();
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
