import { liveBundle } from './bundle.ts';
import { type Bundle, startPreview } from './server.ts';

// Metro ends with this process, also when a change in this folder starts it anew.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));

const live = Promise.withResolvers<Awaited<ReturnType<typeof liveBundle>>>();
const bundle: Bundle = {
  scripts: async () => (await live.promise).scripts(),
  answer: async (req, res) => (await live.promise).answer(req, res),
  upgrade: async (req, socket, head) => (await live.promise).upgrade(req, socket, head),
};

// The address comes first, and is the same at the next start; the page waits for Metro by itself.
const preview = await startPreview(bundle, { main: 8120, site: 8121 }).catch(() => startPreview(bundle));
console.log(`\n  ${preview.url}\n\n  The first page takes a moment: the sources are being bundled.\n`);

const metro = await liveBundle();
live.resolve(metro);
metro.process.on('exit', (code) => process.exit(code ?? 0));
