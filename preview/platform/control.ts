/*
 * Looks up an action by method and topic, such as "POST time", and runs it on the given world.
 * Bodies are checked first, by `read` or `checkFault`, and a bad one throws through `refuse`
 * before the world is changed. Cases that name an account in `as` answer with that account after
 * acting on its login.
 */
import type { Fault } from './core/faults.ts';
import { id, number, optional, read, text } from './core/fields.ts';
import { refuse } from './core/reply.ts';
import type { PlatformRequest } from './core/request.ts';
import type { World } from './core/world.ts';
import { accountOf } from './school/accounts.ts';
import { loginOf, renewLogin } from './school/logins.ts';
import { payOrder } from './school/orders.ts';
import { idOf } from './school/school.ts';

/** Answers the requests by which tests, the panel and the host's payment dialog control a world. */
export function control(world: World, topic: string, { method, query, body }: PlatformRequest) {
  switch (`${method} ${topic}`) {
    case 'GET requests':
      return world.requests;
    case 'POST faults':
      // The assignment waits until the whole list has passed `checkFault`, so one bad fault leaves
      // the former list in force; `[]` clears it.
      world.faults = Array.isArray(body) ? body.map(checkFault) : refuse(400, 'A list of faults is expected, as JSON.');
      return;
    case 'POST payments': {
      const { orderNo, delay } = read(body, { orderNo: text('订单号'), delay: optional(number('延迟'), 0) });
      if (delay === 0) return payOrder(world, orderNo);
      // The request is answered before the payment happens, `delay` ms later. `unref` keeps a
      // pending payment from holding the process open.
      setTimeout(() => payOrder(world, orderNo), delay).unref();
      return;
    }
    case 'GET id':
      return idOf(world, String(query.name));
    case 'POST time': {
      const { time } = read(body, { time: optional(text('时间')) });
      if (time) world.setTime(time);
      return { timeShift: world.timeShift };
    }
    case 'POST child': {
      const { as, childId } = read(body, { as: text('账号'), childId: id('孩子') });
      if (!accountOf(world, as).children.some((child) => child.id === childId)) refuse(404, `${as} has no such child`);
      loginOf(world, as).childId = childId;
      return accountOf(world, as);
    }
    case 'POST login': {
      const { as } = read(body, { as: text('账号') });
      renewLogin(world, as);
      return accountOf(world, as);
    }
    default:
      return refuse(405, `${method} ${topic}`);
  }
}

/**
 * The `Record` type demands an entry here for each field added to `Fault`; 'any' switches off the
 * check of the value's type.
 */
const fieldTypes: Record<keyof Fault, string> = {
  method: 'string',
  path: 'string',
  status: 'number',
  body: 'any',
  delay: 'number',
  times: 'number',
  drop: 'boolean',
  lose: 'boolean',
};

/** Refuses unknown fields: a fault with a misspelt field would match every request. */
function checkFault(fault: unknown): Fault {
  if (typeof fault !== 'object' || fault === null) return refuse(400, 'A fault is a record.');
  for (const [name, value] of Object.entries(fault)) {
    const fieldType = fieldTypes[name as keyof Fault];
    if (!fieldType || (fieldType !== 'any' && typeof value !== fieldType))
      refuse(400, `A fault has no such ${name}: ${value}`);
  }
  return fault;
}
