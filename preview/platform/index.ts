import type { IncomingMessage, ServerResponse } from 'node:http';
import { api, apiAs } from './api.ts';
import { control } from './control.ts';
import { exchange } from './core/exchange.ts';
import { Reply, refuse } from './core/reply.ts';
import type { PlatformRequest } from './core/request.ts';
import { createWorlds, type Ports, type World } from './core/world.ts';
import { crashReport } from './crashReports.ts';
import { mediaHost } from './media/host.ts';
import { accountOf, accountsOf } from './school/accounts.ts';
import { printHtml } from './site/print.ts';
import { restoreSession } from './site/session.ts';
import { site } from './site/site.ts';
import { store } from './storage/store.ts';

export type { Account } from './core/account.ts';

/** The school's servers, in memory. Each world has its own. */
export function createPlatform(ports: Ports) {
  const worlds = createWorlds(ports);
  const page = `http://localhost:${ports.main}`;

  /** Lets the world of that number answer the request. */
  const serviceOfWorld = (
    number: string | undefined,
    path: string,
    origin: string,
    answer: (world: World, request: PlatformRequest, bytes: Buffer) => unknown,
  ) => {
    const world = worlds.numbered(number);
    const refuseMissing = () => refuse(404, '这所学校已经不在了，请重新打开预览');
    return {
      world,
      path,
      origin,
      answer: (request: PlatformRequest, bytes: Buffer) => answer(world ?? refuseMissing(), request, bytes),
    };
  };

  /** The world of the page that requests a file. The file's address doesn't name the world, but the page's address does. */
  function worldOfPage({ headers: { referer } }: IncomingMessage) {
    return referer ? worlds.named(new URL(referer).searchParams.get('world') || 'main') : undefined;
  }

  /** Finds out by its address which service a request on the main port is for. */
  function serviceOf(req: IncomingMessage): Parameters<typeof exchange>[2] | undefined {
    const path = pathOf(req);

    // The path of a stored file begins with the world's number. A signed address has it only at the start of the access key.
    const [, owner, file = path] =
      path.match(/^\/(\d+)\/store(\/.*)$/) ?? req.url?.match(/[?&]X-Tos-Credential=(\d+)-/) ?? [];
    if (owner) return serviceOfWorld(owner, file, '*', (world, request, bytes) => store(world, req, request, bytes));

    const [, number, apiPath = ''] = path.match(/^\/(\d+)(?:\/test)?\/api(\/.*)?$/) ?? [];
    if (number) return serviceOfWorld(number, apiPath, page, api);

    const [, project] = path.match(/^\/api\/(\d+)\/envelope\/$/) ?? [];
    if (project) return serviceOfWorld(project, '/envelope/', page, (_, request, bytes) => crashReport(request, bytes));

    if (/^\/(production|prod|common)\//.test(path)) {
      return {
        world: path.endsWith('.json') ? worldOfPage(req) : undefined,
        path,
        origin: '*',
        answer: ({ headers }) => mediaHost(path, headers.range),
      };
    }

    // Makes a PDF of HTML: a phone can do this by itself, a browser can't.
    if (path === '/preview/pdf') {
      const answer = async (_: PlatformRequest, html: Buffer) =>
        new Reply(await printHtml(html.toString()), 'application/pdf');
      return { world: worldOfPage(req), path, origin: page, answer };
    }

    const [, name, topic = '', rest] = path.match(/^\/preview\/worlds\/([^/]+)\/(\w+)(\/.*)?$/) ?? [];
    if (!name) return undefined;
    const world = worlds.named(decodeURIComponent(name));
    // Requests that prepare a school are neither listed nor affected by faults.
    if (rest) return { path: rest, origin: page, answer: (request) => apiAs(accountOf(world, topic), world, request) };
    return { path, origin: page, answer: (request) => control(world, topic, request) };
  }

  return {
    /** Answers a request on the main port; returns false if the address isn't the platform's. */
    async handle(req: IncomingMessage, res: ServerResponse): Promise<boolean> {
      const service = serviceOf(req);
      if (service) await exchange(req, res, service);
      return service !== undefined;
    },

    /** The brand's mobile site, on a port of its own. */
    async handleSite(req: IncomingMessage, res: ServerResponse): Promise<void> {
      const [, number, path = '/'] = pathOf(req).match(/^\/(\d+)(?:\/test)?(\/.*)?$/) ?? [];
      restoreSession(req);
      await exchange(req, res, serviceOfWorld(number, path, page, site));
    },

    /** The world of that name, set to that time. Its first page decides what the school holds: "usual", "empty" or "large". */
    world(name: string, scene?: string, time?: string) {
      const world = worlds.named(name);
      if (time) world.setTime(time);
      world.scene ??= scene;
      return { number: world.number, timeShift: world.timeShift, accounts: accountsOf(world) };
    },
  };
}

const pathOf = (req: IncomingMessage) => req.url?.split('?')[0] ?? '/';
