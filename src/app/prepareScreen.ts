import { senderFor } from '#/components/requests/useSender';
import { userStore } from '#/store/userStore';
import type { readLink } from '#/utils/links';
import { queryClient } from './APIProvider';
import { stackOf, stacks } from './stacks';

/** How long the first render may wait for the first answer, in ms, after the screen's file has been evaluated. */
const WORTH_WAITING = 20;

/**
 * Sends the first request of the screen that a link opens, and evaluates the screen's file meanwhile. Resolves once there is an
 * answer, or after `WORTH_WAITING`: a screen that already has its answer renders once, otherwise three times.
 */
export async function prepareScreen({ initialRoute, params }: ReturnType<typeof readLink>) {
  const ask = async () => stacks[stackOf(initialRoute)]().prepare(params, queryClient, senderFor(userStore.getState()));
  const answer = ask(); // returns after the screen's file is evaluated: a slow phone needs longer than WORTH_WAITING for that
  const isLong = new Promise((goOn) => setTimeout(goOn, WORTH_WAITING));
  await Promise.race([answer, isLong]).catch(() => {}); // rendering the screen will show the error
}
