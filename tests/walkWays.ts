import type { Step, Way } from '../preview/platform/feature.ts';
import { features } from '../preview/platform/features/index.ts';
import { stackLink } from '../src/utils/links.ts';

const ways: Record<string, Record<string, Way>> = Object.assign({}, ...features.map(({ walk }) => walk));

type WayFromHome = {
  as: string;
  /** Opens the first screen. */
  link: string;
  /** Lead on to the screen. */
  steps: Step[];
  /** The index of the step that opens the screen; -1 if the link does. */
  opening: number;
};

/** Returns the way to a screen from the host's home. A feature only says the way from the screen before. */
export function wayTo(stack: string, screen: string, preview: string): WayFromHome {
  const { as, params, from, steps = [] } = ways[stack]?.[screen] ?? {};
  if (!from) {
    const link = stackLink(stack as 'CommonStack', screen as 'TextEditScreen', params);
    const address = encodeURIComponent(new URL(preview).origin);
    return { as: as ?? 'teacher', link: link.replace(encodeURIComponent('<preview>'), address), steps, opening: -1 };
  }
  const [opener = '', ofStack = stack] = from.split('/').reverse();
  const before = wayTo(ofStack, opener, preview);
  const all = [...before.steps, ...steps];
  const opening = all.findLastIndex((step) => typeof step === 'string');
  return { as: as ?? before.as, link: before.link, steps: all, opening };
}

/** The gallery shows errors on purpose. */
export const showsErrors = (stack: string) => stack === 'ExampleStack';

/** A day of school that has almost passed. */
export const TIME = '2026-12-07 15:30';
