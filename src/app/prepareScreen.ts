import type { Sender } from '#/components/requests/useSender';
import type { readLink } from '#/utils/links';
import { queryClient } from './APIProvider';
import { stackOf, stacks } from './stacks';

/** How long the first render may wait for the first answer, in ms, after the screen's file has been evaluated. */
const MAX_WAIT = 20;

/**
 * Sends the first request of the screen that a link opens, and evaluates the screen's file meanwhile. Resolves once there is an
 * answer, or after `MAX_WAIT`: a screen that already has its answer renders once, otherwise three times.
 */
export async function prepareScreen({ initialRoute, params }: ReturnType<typeof readLink>, sender: Sender) {
  const load = async () => stacks[stackOf(initialRoute)]().prepare(params, queryClient, sender);
  const answer = load(); // returns after the screen's file is evaluated: a slow phone needs longer than MAX_WAIT for that
  const timeout = new Promise((resolve) => setTimeout(resolve, MAX_WAIT));
  await Promise.race([answer, timeout]).catch(() => {}); // rendering the screen will show the error
}
