import type { LinkTarget, ParamsByLink, StackName } from '../../src/components/navigation/routes.ts';
import type { Route } from './core/router.ts';
import type { AccountName } from './school/cast.ts';
import type { OpenPageTable, PageTable } from './site/page.ts';

/** All that the preview knows of a feature: each says it in the `feature.ts` of its folder. */
export type Feature = {
  /** Its entries on the host's home. */
  home?: Entry[];
  /** How the walk, which opens every screen, comes to those that need more than their name. */
  walk?: { [Stack in StackName]?: { [Screen in LinkTarget<Stack>]?: Way<Stack, Screen> } };
  /** The tables of its routes on the platform. */
  api?: Route[][];
  /** Its pages on the brand's mobile site by their paths: for those who have signed in, and for everybody. */
  pages?: PageTable;
  openPages?: OpenPageTable;
  /** What those pages ask of the site itself, under "/api". */
  siteApi?: Route[];
};

/** `icon` is a name of the icon set fluent-emoji-flat, `link` a `stackLink`. Without `for` both apps show the entry. */
export type Entry = { title: string; icon: string; link: string; for?: 'parent' | 'teacher' };

export type Way<Stack extends StackName = StackName, Screen extends LinkTarget<Stack> = LinkTarget<Stack>> = {
  /** Whose phone it is: the teacher's, if this isn't said. */
  as?: AccountName;
  /** What the link says; `<preview>` stands for the preview's own address. */
  params?: ParamsByLink<Stack, Screen>;
  /** Where no link leads: the screen before this one. One of another stack is called "FaceStack/BindCardScreen". */
  from?: LinkTarget<Stack> | ScreenOfAny;
  /** What the user does there; or on this screen itself, such as to close what covers it. */
  steps?: Step[];
};

/** What is pressed, by the words that stand there, or typed into the field of a page that searches. */
export type Step = string | { type: string };

type ScreenOfAny = { [Stack in StackName]: `${Stack}/${LinkTarget<Stack>}` }[StackName];
