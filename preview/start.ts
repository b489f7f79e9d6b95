import { liveBundle } from './bundle.ts';
import { startPreview } from './server.ts';

let ready: (bundle: Awaited<ReturnType<typeof liveBundle>>) => void;
const live = new Promise<Awaited<ReturnType<typeof liveBundle>>>((done) => {
  ready = done;
});

// The address comes first; the page waits for Metro by itself.
const preview = await startPreview({
  scripts: async () => (await live).scripts(),
  answer: async (req, res) => (await live).answer(req, res),
  upgrade: async (req, socket, head) => (await live).upgrade?.(req, socket, head),
});
console.log(`\n  ${preview.url}\n\n  The first page takes a moment: the sources are being bundled.\n`);

const bundle = await liveBundle();
ready!(bundle);
bundle.process.on('exit', (code) => process.exit(code ?? 0));
process.on('SIGINT', () => process.exit(0));
