import type { World } from '../../../core/world.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';

/** Simulates the public service that shows Office files. It only shows their text. */
export const officeViewer = (world: World) =>
  sitePage(
    world,
    'Office',
    `<style>
  body { padding: 24px; background: #fff; }
  p { margin: 0 0 12px; color: #333; font-size: 16px; }
  p:first-child { font-size: 20px; font-weight: 600; }
</style>${scriptTag(world, 'discover/officeViewer')}`,
  );
