import type { World } from '../../../core/world.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';
import { paperStyle } from './composedPages.ts';

/** Shows a page of the album whose texts and pictures are changed by touching them. The app does that, and keeps it. */
const composer = (world: World, script: string) =>
  sitePage(
    world,
    '成长档案',
    `<style>
  ${paperStyle}
  body { background: #fff; }
  [data-id] { cursor: pointer; }
  .paper :is(h1, h2, p)[data-id] { outline: 1px dashed #c36c3866; outline-offset: 2px; }
  .paper :is(h2, p)[data-id] { border-radius: 2cqw; }
</style>
<div id="page"></div>
${scriptTag(world, `growthArchives/${script}`)}`,
  );

/** The pages of the graduation season, which say themselves what stands on them. */
export const pageEditPage = (world: World) => composer(world, 'pageEdit');

/** The pages about the school, its principal and the teachers of a class. */
export const templatePage = (world: World) => composer(world, 'template');
