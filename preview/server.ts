import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { hostFiles } from './hostFiles.ts';
import { pageOf } from './page.ts';
import { createPlatform } from './platform/index.ts';

process.env.TZ = 'Asia/Shanghai'; // the schools' time zone, on any computer

/** Where the app's own bundle comes from: built files, or a running Metro. */
export type Bundle = {
  /** The addresses of the scripts in Expo's HTML page. */
  scripts(): Promise<string[]>;
  answer(req: IncomingMessage, res: ServerResponse): void | Promise<void>;
  upgrade?(req: IncomingMessage, socket: Duplex, head: Buffer): void;
};

/** Lets only the client close idle connections: a busy server might close one just as the client uses it again. */
const options = { keepAliveTimeout: 0 };

/** Starts the whole preview on two ports: the page, the platform and the media on one, the brand's mobile site on the other. */
export async function startPreview(bundle: Bundle, preferredPorts = { main: 0, site: 0 }) {
  const main = createServer(options);
  const site = createServer(options);
  const ports = { main: await listen(main, preferredPorts.main), site: await listen(site, preferredPorts.site) };
  const platform = createPlatform(ports);

  main.on('request', async (req: IncomingMessage, res: ServerResponse) => {
    try {
      if (await platform.handle(req, res)) return;
      const url = new URL(req.url ?? '/', `http://localhost:${ports.main}`);
      if (url.pathname === '/') return send(res, 'text/html; charset=utf-8', pageOf(url, platform, ports));
      if (url.pathname === '/preview/scripts')
        return send(res, 'application/json', JSON.stringify(await bundle.scripts()));
      const file = await hostFiles(url.pathname);
      if (file) return send(res, file.type, file.body);
      await bundle.answer(req, res);
    } catch (error) {
      console.error(error);
      if (!res.headersSent) res.writeHead(500);
      res.end(String(error));
    }
  });
  if (bundle.upgrade) main.on('upgrade', bundle.upgrade);
  site.on('request', platform.handleSite);

  return {
    url: `http://localhost:${ports.main}/`,
    close() {
      for (const server of [main, site]) {
        server.close();
        server.closeAllConnections();
      }
    },
  };
}

function send(res: ServerResponse, type: string, body: string | Uint8Array) {
  res.writeHead(200, { 'content-type': type, 'cache-control': 'no-cache' }).end(body);
}

async function listen(server: Server, port: number) {
  // Workaround: if a server in WSL also listens on IPv6, Windows can't reach it at 127.0.0.1. Remove the host when it can.
  await new Promise<void>((done, fail) => server.once('error', fail).listen(port, '0.0.0.0', done));
  return (server.address() as AddressInfo).port;
}
