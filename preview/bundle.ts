import { type ChildProcess, spawn } from 'node:child_process';
import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { request } from 'node:http';
import { connect, createServer } from 'node:net';
import { extname, join, resolve } from 'node:path';
import type { Bundle } from './server.ts';

const scriptsOf = (html: string) =>
  [...html.matchAll(/<script[^>]* src="([^"]+)"/g)].map((match) => match[1] as string);

/** The bundle as `expo export` wrote it. */
export function builtBundle(folder: string): Bundle {
  const root = resolve(folder);
  return {
    scripts: async () => scriptsOf(await readFile(join(root, 'index.html'), 'utf8')),
    async answer(req, res) {
      const file = join(root, decodeURIComponent(new URL(req.url ?? '/', 'http://localhost').pathname));
      const found = file.startsWith(root) ? await stat(file).catch(() => undefined) : undefined;
      if (!found?.isFile()) return void res.writeHead(404).end();
      // The names of built files contain a hash of their content, so browsers can cache them forever.
      res.writeHead(200, {
        'content-type': types[extname(file)] ?? 'application/octet-stream',
        'content-length': found.size,
        'cache-control': 'max-age=31536000, immutable',
      });
      createReadStream(file).pipe(res);
    },
  };
}

const types: Record<string, string> = {
  '.js': 'text/javascript',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.mjs': 'text/javascript',
};

/** A bundle served by Metro, which watches the sources: a saved change shows at once. */
export async function liveBundle(): Promise<Required<Bundle> & { process: ChildProcess }> {
  const port = await freePort();
  const metro = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', String(port)], {
    env: { ...process.env, CI: '', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  process.on('exit', () => metro.kill());
  // Prints only what Metro says about the sources: the addresses in its greeting would confuse.
  metro.stdout?.on('data', (text: Buffer) => {
    const lines = String(text)
      .split('\n')
      .filter((line) => /error|warn|Bundl|Unable/i.test(line));
    if (lines.length > 0) console.log(lines.join('\n'));
  });
  await waitUntilReady(port);
  const address = { host: 'localhost', port };
  return {
    process: metro,
    scripts: async () => scriptsOf(await (await fetch(`http://localhost:${port}/`)).text()),
    answer(req, res) {
      const headers = { ...req.headers, host: `localhost:${port}`, origin: `http://localhost:${port}` };
      const forwarded = request({ ...address, path: req.url, method: req.method, headers }, (answer) => {
        res.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(res);
      });
      forwarded.on('error', () => res.writeHead(502).end());
      req.pipe(forwarded);
    },
    upgrade(req, socket, head) {
      const forwarded = connect(port, 'localhost', () => {
        const headers = Object.entries({
          ...req.headers,
          host: `localhost:${port}`,
          origin: `http://localhost:${port}`,
        });
        forwarded.write(
          `GET ${req.url} HTTP/1.1\r\n${headers.map(([name, value]) => `${name}: ${value}`).join('\r\n')}\r\n\r\n`,
        );
        forwarded.write(head);
        socket.pipe(forwarded).pipe(socket);
      });
      const end = () => {
        forwarded.destroy();
        socket.destroy();
      };
      forwarded.on('error', end);
      socket.on('error', end);
    },
  };
}

function freePort() {
  return new Promise<number>((done) => {
    const server = createServer().listen(0, () => {
      const { port } = server.address() as { port: number };
      server.close(() => done(port));
    });
  });
}

async function waitUntilReady(port: number) {
  for (;;) {
    if (
      await fetch(`http://localhost:${port}/status`).then(
        (answer) => answer.ok,
        () => false,
      )
    )
      return;
    await new Promise((done) => setTimeout(done, 100));
  }
}
