import type { PlatformRequest } from './request.ts';

/** How matching requests are answered. A field that is left out matches everything, or changes nothing. */
export type Fault = {
  method?: string;
  path?: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** How many requests are still answered this way. */
  times?: number;
  /** Cuts the connection. */
  drop?: boolean;
  /** The platform does what the request asks, but its answer is lost. */
  lose?: boolean;
};

/** Returns the first fault that matches the request, and lowers its `times` by one. */
export function takeFault(faults: Fault[], request: PlatformRequest): Fault | undefined {
  const fault = faults.find((fault) => fault.times !== 0 && endpointsOf(request).some((call) => matches(fault, call)));
  if (fault?.times) fault.times -= 1;
  return fault;
}

type Endpoint = Pick<PlatformRequest, 'method' | 'path'>;

/** A relayed call can be matched by its inner request, too. */
function endpointsOf(request: PlatformRequest): Endpoint[] {
  if (request.path !== '/v1/crm/query') return [request];
  const { method = '', url = '' } = (request.body ?? {}) as { method?: string; url?: string };
  return [{ method, path: url }, request];
}

const matches = (fault: Fault, { method, path }: Endpoint) =>
  matchesPattern(fault.method ?? '*', method) && matchesPattern(fault.path ?? '*', path);

const matchesPattern = (pattern: string, value: string) =>
  new RegExp(`^${pattern.split('*').map(RegExp.escape).join('.*')}$`, 'i').test(value);
