import { builtBundle } from '../preview/bundle.ts';
import { startPreview } from '../preview/server.ts';

/** One preview serves all journeys; each has a world of its own. `PREVIEW` names one that runs already. */
export default async function start() {
  if (process.env.PREVIEW) return undefined;
  const preview = await startPreview(builtBundle(process.env.BUNDLE ?? 'dist/web'));
  process.env.PREVIEW = preview.url;
  return () => preview.close();
}
