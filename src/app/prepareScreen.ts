import { senderFor } from '#/components/requests/useSender';
import { userStore } from '#/store/userStore';
import type { readLink } from '#/utils/links';
import { queryClient } from './APIProvider';
import { stackOf, stacks } from './stacks';

/** How long, in ms, the first drawing may wait for the first answer, once the screen's file is evaluated. */
const WORTH_WAITING = 20;

/**
 * Sends what the screen of a link asks first, and evaluates the screen's file meanwhile. Resolves when there is an answer,
 * or soon: with the answer a screen is drawn once, without it three times.
 */
export async function prepareScreen({ initialRoute, params }: ReturnType<typeof readLink>) {
  const ask = async () => stacks[stackOf(initialRoute)]().prepare(params, queryClient, senderFor(userStore.getState()));
  const answer = ask(); // evaluates the file, which alone takes a slow phone longer than it may wait
  const isLong = new Promise((goOn) => setTimeout(goOn, WORTH_WAITING));
  await Promise.race([answer, isLong]).catch(() => {}); // drawing the screen will say what is wrong with it
}
