import type { World } from '../../../core/world.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';

/** Talks to the app as hosted pages do: reports when it is ready, and sends back each message. */
export const echoPage = (world: World) =>
  sitePage(world, '回声', `<main><p>还没有收到消息</p></main>${scriptTag(world, 'example/echo')}`);
