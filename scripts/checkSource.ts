import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { missingFeatures } from '../tests/phone/engine.ts';

/**
 * Which folder of `src` may import from which. Types may be imported from anywhere.
 * All folders may import `settings.ts` and `assets`.
 */
const folders: Record<string, { mayImport: string[]; instead: string }> = {
  app: {
    mayImport: ['screens', 'components', 'services', 'store', 'kit', 'device', 'theme', 'utils'],
    instead: '',
  },
  screens: {
    mayImport: ['components', 'services', 'store', 'kit', 'device', 'theme', 'utils'],
    instead: 'To open another screen, call `navigate`.',
  },
  components: {
    mayImport: ['kit', 'device', 'services', 'store', 'theme', 'utils'],
    instead: 'Move code that only one feature needs to the folder of that feature in src/screens.',
  },
  services: {
    mayImport: ['kit', 'store', 'device', 'theme', 'utils'],
    instead: 'Pass the values that the service needs as arguments.',
  },
  store: {
    mayImport: ['services', 'device', 'utils'],
    instead: 'A store only holds data: move code that displays the data to a component.',
  },
  kit: {
    mayImport: ['theme', 'utils'],
    instead: 'Pass the data that the control needs as props, or move the control to src/components.',
  },
  device: { mayImport: ['utils'], instead: 'Pass the values that the function needs as arguments.' },
  theme: {
    mayImport: ['utils'],
    instead: 'The theme only holds colours, fonts and sizes: move other code to another folder.',
  },
  utils: { mayImport: ['theme'], instead: 'Pass the values that the function needs as arguments.' },
};
const OPEN_TO_ALL = ['settings', 'assets'];

/** The only file that may read the phone's clock, which can be wrong. */
const CLOCK = 'utils/platformTime.ts';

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
const SHARED_LISTS = /^screens\/(notice|workflow)\/list\/\w+$/;
const REQUESTS = /^screens\/\w+\/requests(\/|$)/;

/** The `aria-…` props that React Native supports. TypeScript doesn't check them: it accepts any prop with a hyphen. */
const ariaProps = readFileSync('node_modules/react-native/Libraries/Components/View/View.js', 'utf8').match(
  /aria-\w+/g,
);

/** Finds `getState` of stores that have a state for each user: these return the state of the page's user only as hooks. */
const storesOfUsers = new RegExp(
  `\\b(${files.flatMap(({ text }) => Array.from(text.matchAll(/export const (\w+) = persistedStore\b/g), ([, name]) => name)).join('|')}|userStore)(?=\\.getState\\b)`,
  'g',
);

/** Finds what the phones' JavaScript lacks: a method after any value, everything else by its full name. */
const missingOnPhones = Object.entries(missingFeatures).map(([names, instead]) => {
  const alternatives = names
    .replace(/\w+\.prototype/g, '')
    .replaceAll('.', '\\.')
    .replaceAll(' ', '|');
  return { pattern: new RegExp(`(${alternatives})\\b`, 'g'), instead };
});

const problems: string[] = [];
/** Files by their names in lower case. */
const modules = new Map<string, string>();
for (const { file, text } of files) {
  const line = (index: number) => text.slice(0, index).split('\n').length;
  const report = (index: number, problem: string) => problems.push(`src/${file}:${line(index)} ${problem}`);

  const name = file.replace(/(\.(web|android|ios))?\.tsx?$/, '');
  const existing = modules.get(name.toLowerCase()) ?? name;
  if (existing !== name)
    report(
      0,
      `a Mac can't tell this file from src/${existing}, as only upper and lower case differ: rename one of them.`,
    );
  modules.set(name.toLowerCase(), name);

  for (const match of text.matchAll(/(?:from|import|Mock\(|mock\() ?'\.\.\//g))
    report(match.index, "don't import with '../': write the path from src, such as '#/components/…'.");
  for (const { index, path } of importsOf({ file, text })) {
    const [from = '', feature] = file.split('/');
    const [to = '', otherFeature] = path.split('/');
    const rules = folders[from];
    if (!rules || OPEN_TO_ALL.includes(to)) continue;
    if (to !== from && !rules.mayImport.includes(to))
      report(index, `src/${from} may not import src/${to}. ${rules.instead}`);
    if (from === 'screens' && to === 'screens' && feature !== otherFeature && !REQUESTS.test(path))
      if (feature !== 'approval' || !SHARED_LISTS.test(path))
        report(
          index,
          `a feature may import only the requests of another feature: move shared components to src/components. ${rules.instead}`,
        );
    if (from === 'app' && to === 'screens' && file !== 'app/stacks.ts')
      report(index, 'import features only in src/app/stacks.ts, so that their code runs only when they are opened.');
  }
  if (!/(^|\/)requests(\.ts$|\/)|\.test\.ts$/.test(file))
    for (const match of text.matchAll(/^import \{.*\bquestion\b.*\/question'/gm))
      report(
        match.index,
        'only requests.ts, or a file in a folder `requests`, may import `question`: move this request there.',
      );
  if (!file.startsWith('components/requests/'))
    for (const match of text.matchAll(/\bqueryKey\b|\buse\w*Query\(/g))
      report(
        match.index,
        "don't call React Query directly: load data with `useRequest` or `usePaging`, which also cache it.",
      );
  if (file.startsWith('screens/'))
    for (const { 0: store, index } of text.matchAll(storesOfUsers))
      report(
        index,
        `\`getState\` may return the data of another user or child: use the hook \`${store}((state) => …)\`.`,
      );
  if (!/\.(web|test)\.tsx?$/.test(file))
    for (const { pattern, instead } of missingOnPhones)
      for (const { 0: name, index } of text.matchAll(pattern))
        report(index, `Hermes, the JavaScript engine on phones, doesn't support \`${name}\`: ${instead}.`);
  if (!file.includes('.test.'))
    for (const { index } of text.matchAll(/\.\.\.\{/g))
      report(
        index,
        "TypeScript doesn't report misspelt names in `...{ … }`: write the fields or props one by one, without the spread.",
      );
  if (!file.endsWith('.web.tsx'))
    for (const { 0: name, index } of text.matchAll(/(?<=\s)aria-\w+(?==)/g))
      if (!ariaProps?.includes(name))
        report(
          index,
          `React Native doesn't support ${name}, so screen readers on phones ignore it: use a prop that \`View\` supports.`,
        );
  if (file !== CLOCK && !file.endsWith('.test.ts'))
    for (const match of text.matchAll(/\bDate\.now\b|\b(?:new Date|(?<!new )Date|dayjs)\((?:[^()]*\bundefined)?\)/g))
      report(
        match.index,
        "the phone's clock can be wrong by hours: get the time from `platformTime`, `today` or `useToday`, and measure durations with `performance.now()`.",
      );
  if (/^(screens|components)\//.test(file))
    for (const match of text.matchAll(
      /^import \{[^}]*(?<!type )\b(ScrollView|FlatList)\b[^}]*\} from 'react-native'/gm,
    ))
      report(
        match.index,
        `the home indicator can cover the end of React Native's \`${match[1]}\`: import it from '#/kit' instead.`,
      );
  if (file !== 'settings.ts')
    for (const match of text.matchAll(/process\.env\.(?!NODE_ENV)|\bPlatform\.OS\b/g))
      report(match.index, 'only src/settings.ts may read `process.env` and `Platform.OS`: use `settings` instead.');
  if (!/^store\/(userStorage|.*\.test)\.ts$/.test(file))
    for (const match of text.matchAll(/react-native-async-storage/g))
      report(
        match.index,
        "AsyncStorage doesn't separate the data of different users: use `persistedStore` or `userStorage` from src/store.",
      );
}

if (problems.length > 0) {
  console.error(problems.join('\n'));
  process.exit(1);
}
