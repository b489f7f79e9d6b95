import type { Screen } from '#/components/navigation/featureStack';
import { stacks } from './stacks';

/** The names of a stack's screens, for the walks that open them all; tabs stand in place of their home. */
export function routesOf(stack: keyof typeof stacks) {
  const { screens } = stacks[stack]();
  return Object.entries<Screen>(screens).flatMap(([name, { screen }]) => {
    const home = screen();
    return 'tabs' in home ? Object.keys(home.tabs as object) : name;
  });
}
