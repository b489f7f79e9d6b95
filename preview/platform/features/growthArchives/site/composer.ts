import type { World } from '../../../core/world.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';
import { paperStyle } from './composedPages.ts';

/** Shows a page of the album on which the user taps a text or picture to change it. The app does the editing and saves it. */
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

/** The editor of the graduation season's pages. The page itself tells the app the whole content. */
export const pageEditPage = (world: World) => composer(world, 'pageEdit');

/** The editor of the pages about the school, its principal and the teachers of a class. */
export const templatePage = (world: World) => composer(world, 'template');
