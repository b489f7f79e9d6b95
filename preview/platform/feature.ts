import type { LinkTarget, ParamsByLink, StackName } from '../../src/components/navigation/routes.ts';
import type { Route } from './core/router.ts';
import type { AccountName } from './school/namedPeople.ts';
import type { OpenPageTable, PageTable } from './site/page.ts';

/** All that the preview knows about a feature. Each feature exports it from the `feature.ts` in its folder. */
export type Feature = {
  /** Its entries on the host's home. */
  home?: Entry[];
  /** How the walk, which opens every screen, reaches the screens that need more than their name. */
  walk?: { [Stack in StackName]?: { [Screen in LinkTarget<Stack>]?: Way<Stack, Screen> } };
  /** The tables of its API routes. */
  api?: Route[][];
  /** Its pages on the brand's mobile site by path: `pages` for signed-in users, `openPages` for everybody. */
  pages?: PageTable;
  openPages?: OpenPageTable;
  /** The API that these pages call on the site itself, under "/api". */
  siteApi?: Route[];
};

/** `icon` is a name of the icon set fluent-emoji-flat, `link` a `stackLink`. Without `for` both apps show the entry. */
export type Entry = { title: string; icon: string; link: string; for?: 'parent' | 'teacher' };

export type Way<Stack extends StackName = StackName, Screen extends LinkTarget<Stack> = LinkTarget<Stack>> = {
  /** The account that opens the screen; `teacher` if left out. */
  as?: AccountName;
  /** The link's parameters; `<preview>` stands for the preview's own address. */
  params?: ParamsByLink<Stack, Screen>;
  /** If no link opens this screen: the screen before it. One of another stack is written "FaceStack/BindCardScreen". */
  from?: LinkTarget<Stack> | ScreenOfAny;
  /** What the user does on `from` to get here. Without `from`: what is done on this screen, such as closing an overlay. */
  steps?: Step[];
};

/** The text of the thing to press, or what to type into the page's search field. */
export type Step = string | { type: string };

type ScreenOfAny = { [Stack in StackName]: `${Stack}/${LinkTarget<Stack>}` }[StackName];
