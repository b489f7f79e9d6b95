import { createServer, get, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { vi } from 'vitest';
import { createPlatform } from './index.ts';

/** A school for unit tests, which call it with the app's own request functions. */
export async function openSchool(scene?: string, time?: string) {
  const main = createServer();
  const site = createServer();
  const platform = createPlatform({ main: await listen(main), site: await listen(site) });
  main.on('request', async (req, res) => (await platform.handle(req, res)) || res.writeHead(404).end());
  site.on('request', platform.handleSite);
  const { number, accounts } = platform.world('test', scene, time);
  const { port } = main.address() as AddressInfo;

  return {
    /** Sets the school's time, such as "2026-11-30 18:00". */
    time: (text: string) => platform.world('test', scene, text),
    /**
     * Signs in as an account. `load` imports fresh copies of request functions, which send as that person. A failed request
     * rejects with the message that the person reads.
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
    /** Downloads a file of the media host or the store. Not every computer can resolve the store's host name. */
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
