import { liveBundle } from './bundle.ts';
import { type Bundle, startPreview } from './server.ts';

// Exits properly on these signals, which ends Metro too, also when a change in this folder restarts the preview.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));

const live = Promise.withResolvers<Awaited<ReturnType<typeof liveBundle>>>();
const bundle: Bundle = {
  scripts: async () => (await live.promise).scripts(),
  answer: async (req, res) => (await live.promise).answer(req, res),
  upgrade: async (req, socket, head) => (await live.promise).upgrade(req, socket, head),
};

// Prints the address before Metro is ready: the page waits for Metro itself. Fixed ports keep the address the same.
const preview = await startPreview(bundle, { main: 8120, site: 8121 }).catch(() => startPreview(bundle));
console.log(`\n  ${preview.url}\n\n  The first page takes a moment: the sources are being bundled.\n`);

const metro = await liveBundle();
live.resolve(metro);
metro.process.on('exit', (code) => process.exit(code ?? 0));
