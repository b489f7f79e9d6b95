import { liveBundle } from './bundle.ts';
import { startPreview } from './server.ts';

const live = Promise.withResolvers<Awaited<ReturnType<typeof liveBundle>>>();

// The address comes first; the page waits for Metro by itself.
const preview = await startPreview({
  scripts: async () => (await live.promise).scripts(),
  answer: async (req, res) => (await live.promise).answer(req, res),
  upgrade: async (req, socket, head) => (await live.promise).upgrade(req, socket, head),
});
console.log(`\n  ${preview.url}\n\n  The first page takes a moment: the sources are being bundled.\n`);

const bundle = await liveBundle();
live.resolve(bundle);
bundle.process.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));
