import type { Screen } from '#/components/navigation/featureStack';
import { stacks } from './stacks';

type Stack = keyof typeof stacks;

/** The names of a stack's screens, for the walks that open them all. A screen with tabs is replaced by its tabs. */
export const routesOf = (stack: Stack) => Object.keys(tableOf(stack));

/** Whether a link that opens the screen sends its first request before the screen renders. */
export const hasPrefetch = (stack: Stack, screen: string) => tableOf(stack)[screen]?.prefetch !== undefined;

function tableOf(stack: Stack): Record<string, Pick<Screen, 'prefetch'>> {
  const entries = Object.entries<Screen>(stacks[stack]().screens).flatMap(([name, entry]) => {
    const home = entry.screen();
    return 'tabs' in home ? Object.entries(home.tabs as Record<string, Screen>) : [[name, entry] as const];
  });
  return Object.fromEntries(entries);
}
