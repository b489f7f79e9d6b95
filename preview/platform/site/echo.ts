import { Reply } from '../exchange.ts';
import type { World } from '../world.ts';
import { pageOf, scriptTag } from './page.ts';

/** Speaks with the app as hosted pages do: says when it is ready, and gives back what it hears. */
export const echoPage = (world: World) =>
  new Reply(pageOf(world, '回声', `<main><p>还没有收到消息</p></main>${scriptTag(world, 'echo')}`), 'text/html');
