import type { Account } from './account.ts';
import { refuse } from './reply.ts';
import type { PlatformRequest, Query } from './request.ts';
import type { World } from './world.ts';

/** What a route's `answer` receives. */
export type Call<Path extends string = string> = {
  world: World;
  user: Account;
  params: Record<ParamsOf<Path>, string>;
  query: Query;
  body: unknown;
  /** The whole request, as `GET /requests` lists it. */
  request: PlatformRequest;
};

/** The user who asks and their school: enough to decide what that user may see. */
export type Asker = Pick<Call, 'world' | 'user'>;

type ParamsOf<Path extends string> = Path extends `${string}/:${infer Name}/${infer Rest}`
  ? NameOf<Name> | ParamsOf<`/${Rest}`>
  : Path extends `${string}/:${infer Name}`
    ? NameOf<Name>
    : never;

type NameOf<Part extends string> = Part extends `${infer Name}:${string}` ? Name : Part;

export type Route = { method: string; path: string; answer: (call: Call) => unknown };

/**
 * One route in a feature's table. The result of `answer` is sent as JSON, a `Reply` as it is. An action on a record can follow
 * its id: "/v1/affairs/meetings/:meetingId:cancel".
 */
export function route<Path extends string>(
  method: 'get' | 'post' | 'put' | 'patch' | 'delete',
  path: Path,
  answer: (call: Call<Path>) => unknown,
): Route {
  return { method, path, answer: answer as Route['answer'] };
}

export const staffRoute: typeof route = (method, path, answer) =>
  route(method, path, (call) => (call.user.app === 'teacher' ? answer(call) : refuse(403, '只有教职工可以进行此操作')));

export const isAdmin = ({ user }: Pick<Call, 'user'>) => user.userInfo.userRole === '2';

export const adminRoute: typeof route = (method, path, answer) =>
  route(method, path, (call) => (isAdmin(call) ? answer(call) : refuse(403, '只有管理员可以进行此操作')));

/** Whether the user has that permission. The app asks the host for the same codes with `hasPermission`. */
export const hasPermission = ({ user }: Pick<Call, 'user'>, code: string) => user.permissions.includes(code);

/** Refuses users without that permission: `checkPermission(call, 'notice_publish', '发布通知')`. */
export const checkPermission = (call: Pick<Call, 'user'>, code: string, action: string) =>
  hasPermission(call, code) || refuse(403, `没有${action}的权限`);

/** Whether the user reviews notices, requests to join, moments and comments. */
export const isReviewer = (call: Pick<Call, 'user'>) => hasPermission(call, 'notice_examine');

export const reviewerRoute: typeof route = (method, path, answer) =>
  route(method, path, (call) => {
    checkPermission(call, 'notice_examine', '审核');
    return answer(call);
  });

export const parentRoute: typeof route = (method, path, answer) =>
  route(method, path, (call) => (call.user.app === 'parent' ? answer(call) : refuse(403, '只有家长可以进行此操作')));

export function answerWith(routes: readonly Route[], call: Omit<Call, 'params' | 'query' | 'body'>) {
  const { method, path, query, body } = call.request;
  const found = routes
    .flatMap((route) => {
      const params = route.method === method.toLowerCase() && match(route.path, path);
      return params ? { route, params } : [];
    })
    // "/staff/leave" also matches "/staff/:id": the route with fewer parameters wins, wherever it is in the table.
    .sort((a, b) => a.params.length - b.params.length)[0];
  if (!found) return refuse(404, `没有这个接口：${method} ${path}`);
  return found.route.answer({ ...call, params: Object.fromEntries(found.params), query, body });
}

function match(pattern: string, path: string) {
  const names = pattern.split('/');
  const values = path.split('/');
  if (names.length !== values.length) return undefined;
  const params: [string, string][] = [];
  for (const [index, name] of names.entries()) {
    const value = values[index] ?? '';
    const [, param, action] = name.match(/^:(\w+)(?::(\w+))?$/) ?? [];
    const [segmentId = '', requestedAction] = value.split(':');
    if (param && segmentId && action === requestedAction) params.push([param, decode(segmentId)]);
    else if (name !== value) return undefined;
  }
  return params;
}

function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return refuse(400, '地址格式不正确');
  }
}
