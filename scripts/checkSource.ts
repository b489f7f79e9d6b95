import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { lacks } from '../tests/phone/engine.ts';

/**
 * Which folder of `src` may import from which. Types may be imported from anywhere.
 * All folders may import `settings.ts` and `assets`.
 */
const folders: Record<string, { may: string[]; instead: string }> = {
  app: {
    may: ['screens', 'components', 'services', 'store', 'kit', 'device', 'theme', 'utils'],
    instead: '',
  },
  screens: {
    may: ['components', 'services', 'store', 'kit', 'device', 'theme', 'utils'],
    instead: 'A screen is reached by its route, with `navigate`.',
  },
  components: {
    may: ['kit', 'device', 'services', 'store', 'theme', 'utils'],
    instead: 'What one feature needs stays in its folder under src/screens.',
  },
  services: {
    may: ['kit', 'store', 'device', 'theme', 'utils'],
    instead: 'A service knows no screen and no widget: hand it what it needs.',
  },
  store: {
    may: ['services', 'device', 'utils'],
    instead: 'A store holds plain state: show it in a component.',
  },
  kit: {
    may: ['theme', 'utils'],
    instead: 'A control knows no account and no server: take what it needs as a prop, or move it to src/components.',
  },
  device: { may: ['utils'], instead: 'A capability of the phone stands alone: hand it what it needs.' },
  theme: { may: ['utils'], instead: 'Tokens and metrics stand alone.' },
  utils: { may: ['theme'], instead: 'A pure function takes what it needs as an argument.' },
};
const OPEN_TO_ALL = ['settings', 'assets'];

/** The files that may read the phone's clock: the first corrects it, the second only measures by it. */
const CLOCKS = ['utils/platformTime.ts', 'components/requests/useRequest.ts'];

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !file.startsWith('assets/'))
  .map((file) => ({ file, text: readFileSync(join('src', file), 'utf8') }));

/** The imports of a file, with their names and their paths from `src`. */
const importsOf = ({ file, text }: (typeof files)[number]) =>
  [...text.matchAll(/^(?:import|export) (?!type )([^'"]*?)from '(\.|#)\/([^']+)'/gm)].map(
    ({ index, 1: names = '', 2: start, 3: path = '' }) => ({
      index,
      names,
      path: start === '#' ? path : join(dirname(file), path),
    }),
  );

/** Lists of other features that `approval`, the inbox of all reviews, may import. */
const LENT = /^screens\/(notice|workflow)\/list\/\w+$/;
const REQUESTS = /^screens\/\w+\/requests(\/|$)/;

/** The `aria-…` props that React Native supports. TypeScript doesn't check them: it accepts any prop with a hyphen. */
const spoken = readFileSync('node_modules/react-native/Libraries/Components/View/View.js', 'utf8').match(/aria-\w+/g);

/** Finds `getState` of stores that have a state for each user. Only as hooks do they return the state of the page's user. */
const storesOfUsers = new RegExp(
  `\\b(${files.flatMap(({ text }) => Array.from(text.matchAll(/export const (\w+) = persistedStore\b/g), ([, name]) => name)).join('|')}|userStore)(?=\\.getState\\b)`,
  'g',
);

/** Finds what the phones' JavaScript lacks: a method after any value, everything else by its full name. */
const missingOnPhones = Object.entries(lacks).map(([names, instead]) => {
  const written = names
    .replace(/\w+\.prototype/g, '')
    .replaceAll('.', '\\.')
    .replaceAll(' ', '|');
  return { pattern: new RegExp(`(${written})\\b`, 'g'), instead };
});

const problems: string[] = [];
/** Files by their names in lower case. */
const modules = new Map<string, string>();
for (const { file, text } of files) {
  const line = (index: number) => text.slice(0, index).split('\n').length;
  const say = (index: number, problem: string) => problems.push(`src/${file}:${line(index)} ${problem}`);

  const name = file.replace(/(\.(web|android|ios))?\.tsx?$/, '');
  const twin = modules.get(name.toLowerCase()) ?? name;
  if (twin !== name) say(0, `a Mac takes it for src/${twin}: their names differ in capitals only.`);
  modules.set(name.toLowerCase(), name);

  for (const match of text.matchAll(/(?:from|import|Mock\(|mock\() ?'\.\.\//g))
    say(match.index, "what lies outside the file's own folder is imported from the root: '#/components/…'.");
  for (const { index, path } of importsOf({ file, text })) {
    const [from = '', feature] = file.split('/');
    const [to = '', otherFeature] = path.split('/');
    const room = folders[from];
    if (!room || OPEN_TO_ALL.includes(to)) continue;
    if (to !== from && !room.may.includes(to)) say(index, `src/${from} may not import src/${to}. ${room.instead}`);
    if (from === 'screens' && to === 'screens' && feature !== otherFeature && !REQUESTS.test(path))
      if (feature !== 'approval' || !LENT.test(path))
        say(
          index,
          `a feature takes of another one its requests only: what both draw stands in src/components. ${room.instead}`,
        );
    if (from === 'app' && to === 'screens' && file !== 'app/stacks.ts')
      say(index, 'features are reached through the table in src/app/stacks.ts, which evaluates them when they open.');
  }
  if (!/(^|\/)requests(\.ts$|\/)|\.test\.ts$/.test(file))
    for (const match of text.matchAll(/^import \{.*\bquestion\b.*\/question'/gm))
      say(match.index, "a question is defined among its feature's request functions, in requests.ts.");
  if (!file.startsWith('components/requests/'))
    for (const match of text.matchAll(/\bqueryKey\b|\buse\w*Query\(/g))
      say(match.index, 'answers are kept by their question: ask with `useRequest` or `usePaging`.');
  if (file.startsWith('screens/'))
    for (const { 0: store, index } of text.matchAll(storesOfUsers))
      say(index, `a page stays with the user and child that it was opened for: read \`${store}((state) => …)\`.`);
  if (!/\.(web|test)\.tsx?$/.test(file))
    for (const { pattern, instead } of missingOnPhones)
      for (const { 0: name, index } of text.matchAll(pattern)) say(index, `phones have no \`${name}\`: ${instead}.`);
  if (!file.includes('.test.'))
    for (const { index } of text.matchAll(/\.\.\.\{/g))
      say(index, 'TypeScript lets a misspelt name pass in `...{ … }`: write the fields, or the props, one by one.');
  if (!file.endsWith('.web.tsx'))
    for (const { 0: name, index } of text.matchAll(/(?<=\s)aria-\w+(?==)/g))
      if (!spoken?.includes(name)) say(index, `a phone's screen reader knows no ${name}.`);
  if (!CLOCKS.includes(file) && !file.endsWith('.test.ts'))
    for (const match of text.matchAll(/\bDate\.now\b|\b(?:new Date|(?<!new )Date|dayjs)\((?:[^()]*\bundefined)?\)/g))
      say(
        match.index,
        "the phone's clock can be wrong by hours: ask `platformTime`, `today` or `useToday` for the time, and measure a duration with `performance.now()`.",
      );
  if (/^(screens|components)\//.test(file))
    for (const match of text.matchAll(
      /^import \{[^}]*(?<!type )\b(ScrollView|FlatList)\b[^}]*\} from 'react-native'/gm,
    ))
      say(match.index, `a list goes on below the home indicator: take \`${match[1]}\` from #/kit.`);
  if (file !== 'settings.ts')
    for (const match of text.matchAll(/process\.env\.(?!NODE_ENV)|\bPlatform\.OS\b/g))
      say(match.index, 'the environment and the platform are read in src/settings.ts only: use `settings`.');
  if (!/^store\/(userStorage|.*\.test)\.ts$/.test(file))
    for (const match of text.matchAll(/react-native-async-storage/g))
      say(
        match.index,
        'what the device keeps belongs to its user: use `persistedStore` or `userStorage` of src/store.',
      );
}

if (problems.length > 0) {
  console.error(problems.join('\n'));
  process.exit(1);
}
