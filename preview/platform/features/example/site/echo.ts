import type { World } from '../../../core/world.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';

/** Speaks with the app as hosted pages do: says when it is ready, and gives back what it hears. */
export const echoPage = (world: World) =>
  sitePage(world, '回声', `<main><p>还没有收到消息</p></main>${scriptTag(world, 'example/echo')}`);
