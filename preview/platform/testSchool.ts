import { createServer, get, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { vi } from 'vitest';
import { createPlatform } from './index.ts';

/** A school for a test, to which the app's own requests are sent. */
export async function openSchool(scene?: string, time?: string) {
  const main = createServer();
  const site = createServer();
  const platform = createPlatform({ main: await listen(main), site: await listen(site) });
  main.on('request', async (req, res) => (await platform.handle(req, res)) || res.writeHead(404).end());
  site.on('request', platform.handleSite);
  const { number, accounts } = platform.world('test', scene, time);
  const { port } = main.address() as AddressInfo;

  return {
    /** Makes it a time such as "2026-11-30 18:00" there. */
    time: (text: string) => platform.world('test', scene, text),
    /**
     * Takes up the phone of an account: what `load` imports are modules of its own, which send what that person sends.
     * A failure rejects with the words that the person reads.
     */
    async phone<Requests>(name: string, load: () => Promise<Requests>) {
      const account = accounts.find((one) => one.name === name);
      if (!account) throw new Error(`No account ${name}`);
      vi.resetModules();
      vi.doMock('../../src/kit/toast.tsx', () => ({ toast: { middle() {} } }));
      vi.stubGlobal('appSettings', {
        packageName: `school.${account.app}`,
        apiProd: `http://localhost:${port}/${number}/api`,
      });
      const { userStore } = await import('#/store/userStore.ts');
      userStore.setState({ Authorization: account.deviceInfo.Authorization, Env: 'prod' });
      return { ...(await load()), ...account.userInfo };
    },
    /** A file of the media host or the object store; a computer doesn't always know that the latter is itself. */
    file: (address: string) =>
      new Promise<Buffer>((done, fail) => {
        const { host, pathname } = new URL(address);
        get({ port, path: pathname, headers: { host } }, async (res) => {
          const bytes = Buffer.concat(await Array.fromAsync(res as AsyncIterable<Buffer>));
          if (res.statusCode === 200) done(bytes);
          else fail(new Error(`${res.statusCode} ${address}`));
        }).on('error', fail);
      }),
    close() {
      for (const server of [main, site]) server.close().closeAllConnections();
    },
  };
}

async function listen(server: Server) {
  await new Promise<void>((done) => server.listen(0, done));
  return (server.address() as AddressInfo).port;
}
