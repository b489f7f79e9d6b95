/**
 * Opens every screen of every stack with the code that runs on phones, which a browser never runs. React Native's own renderer
 * renders the screens, the native side is simulated, and the preview plays the platform.
 *
 *     node tests/phone/walk.ts ios Notice      the iPhone's screens whose name contains "Notice"
 *     node tests/phone/walk.ts ios journey/    only the journeys of `journeys.ts`, or one by its name
 *
 * A new screen in its stack's table is opened too. If a link with the screen's name isn't enough, its feature's `feature.ts`
 * says how to get there. Each screen has a phone and a school of its own.
 *
 * The walk fails when:
 * - something throws, a rejection isn't handled, or `console.error` is called;
 * - a native module or method doesn't exist, or a native view or method gets a value of a wrong type;
 * - pinyin can't be typed into a field;
 * - another screen is shown, or the screen is blank, still loading or failed.
 *
 * A screen that asks for a permission is opened once more, with a user who refuses it. On Android, the back key is tried with
 * two root views open.
 *
 * It also goes through the journeys of `journeys.ts`, where phones run code of their own: pictures, videos, voice recordings,
 * documents and codes have to arrive as the user chose them. `media.ts` says what the phone does with them; its files are in
 * memory (`files.ts`).
 *
 * It also fails when a view has another size or place on a phone than in a browser, as the preview shows only the browser's. On
 * a phone "100%" leaves out the parent's padding, "50%" in a parent that is as wide as its content means half of the available
 * width, and `flex` gets no width in such a row. Points, and edges such as `left: 0, right: 0`, mean the same in both.
 *
 * The phone is a small one with a notch, set to large text: `reach.ts` finds texts that are cut off, and controls that lie
 * under the phone's own bar.
 *
 * On an iPhone it fails when a control lies inside another control: VoiceOver treats the outer one as a single element, so that
 * the inner one can't be reached.
 *
 * It can't check fonts, gestures, how an animation looks, or what native code does with a value. Web pages count as loaded. The
 * arguments of Expo's modules aren't checked: Expo itself throws an error if one is wrong.
 *
 * A new native package needs no change here, as its interface files are read. If its screen fails because a method returns
 * nothing ("… of undefined"), add the method to `answers.ts`. If all screens fail with the same error after an upgrade, React
 * Native needs something new from the native side: the error names it; add it to `phone.ts` or `views.ts`.
 */
import { startPreview } from '../../preview/server.ts';
import { showsErrors, TIME, wayTo } from '../walkWays.ts';
import { bundleFor, type Os } from './bundle.ts';
import { CACHE } from './files.ts';
import { differences } from './inBrowser.ts';
import { readInterfaces } from './interfaces.ts';
import { type Journey, journeys } from './journeys.ts';
import { type Phone, startPhone } from './phone.ts';
import { outOfReach } from './reach.ts';
import { performSteps, press, typePinyin, waitUntilIdle } from './user.ts';
import { allViews, componentsOf, placeOf, type ViewNode } from './views.ts';

const [, , os = 'android', only = ''] = process.argv as [string, string, Os?, string?];
/** More than the cores of a computer, as each phone mostly waits. */
const PHONES_AT_ONCE = 16;
const interfaces = readInterfaces(os);
const bundle = await bundleFor(os);
const { url } = await startPreview({ scripts: async () => [], answer: (_, res) => void res.writeHead(404).end() });

const faults: { screen: string; fault: string }[] = [];
const selectedScreens = (await allScreens()).filter((screen) => screen.includes(only));
const selectedJourneys = Object.keys(journeys).filter((name) =>
  `journey/${name} ${journeys[name]?.link}`.includes(only),
);
if (selectedScreens.length + selectedJourneys.length === 0)
  throw new Error(`No screen or journey has "${only}" in its name`);
const screens = selectedScreens.values();
// The preview deletes a school when a hundred others have been used since, so the longest journeys run first.
await Promise.all([...selectedJourneys.map(runJourney), os === 'android' && tryBackKey()]);
await Promise.all(Array.from({ length: PHONES_AT_ONCE }, visitInTurn));

for (const [fault, [first, ...others]] of Map.groupBy(faults, ({ fault }) => fault))
  console.log(`${os} ${first?.screen}${others.length > 0 ? ` and ${others.length} more` : ''}: ${fault}`);
if (faults.length === 0)
  console.log(`${os}: nothing is wrong with ${selectedScreens.length} screens and ${selectedJourneys.length} journeys`);
process.exit(faults.length > 0 ? 1 : 0);

async function allScreens(): Promise<string[]> {
  const phone = await startPhoneFor('teacher', 'list');
  const found = phone.run(() => phone.global.allScreens());
  phone.stop();
  if (!found) throw new Error(`The app doesn't start on ${os}: ${[...phone.faults].join('; ')}`);
  return found;
}

async function visitInTurn() {
  for (const screen of screens) {
    const { wasAskedForPermission } = await visit(screen);
    if (wasAskedForPermission) await visit(screen, true);
  }
}

/** Opens a screen and records its faults. With `refusesPermissions` the app may stop at an earlier screen. */
async function visit(screen: string, refusesPermissions = false) {
  const [stack = '', route = ''] = screen.split('/');
  const way = wayTo(stack, route, url);
  const phone = await startPhoneFor(way.as, screen, refusesPermissions);
  phone.open(way.link.slice('rn://'.length));
  await waitUntilIdle(phone);
  const missing = await performSteps(phone, way.steps);
  // Web pages can't be pressed here. A screen that is opened from one is opened directly, without its record.
  const isBehindWebPage = missing !== undefined && [...allViews(phone.views)].some(({ name }) => name === 'RNCWebView');
  if (isBehindWebPage) {
    phone.run(() => phone.global.navigateTo(route));
    await waitUntilIdle(phone);
  }

  const shown = phone.run(() => phone.global.shownScreen());
  if (shown !== route && !refusesPermissions)
    phone.faults.add(missing ? `there is no control "${missing}" to press` : `${shown} is shown instead`);
  const contentFaults = [
    ...faultsIn(phone, isBehindWebPage || showsErrors(stack)),
    ...outOfReach(phone.views),
    ...(await differences(phone.views)),
  ];
  await typePinyin(phone);
  // In an overlay, such as the gallery's sheet, the text that the app sets arrives one render later.
  if (press(phone, '写备注')) {
    await waitUntilIdle(phone);
    await typePinyin(phone);
  }
  phone.stop();
  for (const fault of [...phone.faults, ...contentFaults])
    faults.push({ screen, fault: refusesPermissions ? `after the user has refused a permission, ${fault}` : fault });
  return phone;
}

/** Tests Android's back key: it acts on the root view that the user sees, and closes a modal there before the screen. */
async function tryBackKey() {
  const phone = await startPhoneFor('teacher', 'back');
  for (const rootTag of [1, 11]) {
    phone.open('ExampleStack', rootTag);
    await waitUntilIdle(phone);
    phone.run(() => phone.global.navigateTo('OverlaysPage'));
    await waitUntilIdle(phone);
  }
  const goBack = async (front: number, left: string) => {
    phone.front = front;
    phone.run(() => phone.global.pressBack());
    await waitUntilIdle(phone);
    const shown = phone.run(() => phone.global.shownScreen());
    if (shown !== left) phone.faults.add(`the back key leads to ${shown} instead of ${left}`);
  };
  await goBack(21, 'OverlaysPage'); // in a root view that is still opening
  press(phone, '居中弹窗');
  await waitUntilIdle(phone);
  await goBack(11, 'OverlaysPage');
  if ([...allViews(phone.views)].some((view) => componentsOf(view).includes('ModalFrame')))
    phone.faults.add('the back key leaves a modal on the screen');
  await goBack(1, 'Home'); // in a root view of another tab of the host
  phone.stop();
  for (const fault of phone.faults) faults.push({ screen: 'ExampleStack/OverlaysPage', fault });
}

/** Does a journey of `journeys.ts`. If it asks for a permission, does it again with a user who refuses, as far as possible. */
async function runJourney(name: string) {
  const { as, link, steps, expectedTexts } = journeys[name] as Journey;
  for (const refusesPermissions of [false, true]) {
    const world = `${name}${refusesPermissions ? ', refused' : ''}`;
    const phone = await startPhoneFor(as, world, refusesPermissions);
    phone.open(link.slice('rn://'.length));
    await waitUntilIdle(phone);
    const missing = await performSteps(phone, steps);
    const shown = [...allViews(phone.views)].map(({ props }) => props.text ?? '');
    const found = await withFiles(
      [...shown, ...phone.messages, ...phone.sharedFiles, await requestsOf(world)].join('\n'),
    );
    if (!refusesPermissions) {
      if (missing) phone.faults.add(`there is no control "${missing}" to press`);
      for (const text of expectedTexts)
        if (!found.includes(text))
          phone.faults.add(`at the end, "${text}" is neither on the screen nor in a toast, a request or a file`);
    }
    // Another app may read a shared file later, so that one may stay.
    for (const file of phone.files.list(CACHE))
      if (!file.startsWith(`${CACHE}shared/`)) phone.faults.add(`the app doesn't delete its temporary file ${file}`);
    phone.stop();
    for (const fault of phone.faults) faults.push({ screen: world, fault });
    if (!phone.wasAskedForPermission) return;
  }
}

/** All requests that the platform got, except GET. */
async function requestsOf(world: string) {
  const requests = await (await fetch(`${url}preview/worlds/${encodeURIComponent(world)}/requests`)).json();
  return JSON.stringify(requests.filter(({ method }: { method: string }) => method !== 'GET'));
}

/** Returns the texts, followed by the contents of the stored files whose addresses they contain. */
async function withFiles(texts: string) {
  const addresses = [...new Set(texts.match(/http:\/\/127\.[^"?\s]+/g))];
  const files = await Promise.all(addresses.map(async (address) => (await fetch(address)).text()));
  return [texts, ...files].join('\n');
}

async function startPhoneFor(as: string, world: string, refusesPermissions = false) {
  const page = await (await fetch(`${url}?${new URLSearchParams({ os, as, world, time: TIME })}`)).text();
  const [, boot = ''] = /window\.boot = (.*?)<\/script>/s.exec(page) ?? [];
  return startPhone(bundle, interfaces, JSON.parse(boot), refusesPermissions);
}

/** Yields the faults in what a screen shows below its header. */
function* faultsIn(phone: Phone, mayFail: boolean) {
  const views = [...allViews(phone.views)].filter((view) => !componentsOf(view).includes('Header'));
  if (!views.some(({ name, children }) => children.length === 0 && name !== 'RCTView')) yield 'it is blank';
  for (const view of views) {
    const text = view.props.text ?? '';
    const place = placeOf(view);
    if (/加载中|点击重试/.test(text) && !mayFail) yield `it is still loading or has failed: "${text}" (${place})`;
    if (/null|undefined|NaN/.test(text)) yield `it shows "${text}" (${place})`;
    const { allowFontScaling = true, maxFontSizeMultiplier } = view.props;
    if (/^RCTText$|TextInput/.test(view.name) && allowFontScaling && !maxFontSizeMultiplier)
      yield `text grows without limit on a phone set to large text: use \`Text\` or \`TextInput\` from #/kit (${place})`;
    for (const { uri } of [view.props.source ?? []].flat())
      if (uri && !/^[\w-]+:/.test(uri) && !mayFail)
        yield `a phone can't load "${uri}": write the full URL, with "https://" (${place})`;
    yield* faultyStyles(view, place);
    if (os === 'ios') yield* nestedControls(view);
    const loose = view.children.find((child) => child.name === 'RCTRawText');
    if (loose && !view.name.includes('Text'))
      yield `phones can't render the text "${loose.props.text}" here: put it into a \`Text\` (${place})`;
  }
}

/** Yields styles that look right in a browser, but not on a phone. */
function* faultyStyles({ name, props, children, handle }: ViewNode, place: string) {
  const { fontSize = 14, lineHeight, selectionColor = 0 } = props;
  const isChinese = children.some((child) => /\p{Script=Han}/u.test(child.props.text ?? ''));
  if (name === 'RCTText' && isChinese && lineHeight && lineHeight < 1.19 * fontSize)
    yield `an iPhone cuts off the top of Chinese characters: set a larger \`lineHeight\` (${place})`;
  if (name === 'AndroidTextInput' && selectionColor >>> 24 === 255)
    yield `selected text can't be read: make \`selectionColor\` semi-transparent (${place})`;
  if (children.length > 1 && children.some(isRotatedIn3d))
    yield `on an iPhone a view with \`rotateX\` or \`rotateY\` cuts through its siblings: wrap it in its own \`View\` (${place})`;
  if (name !== 'RNSVGLinearGradient') return;
  for (const { props: stop } of [handle.return?.memoizedProps?.children ?? []].flat())
    if (/^rgba|^#(.{4}|.{8})$/.test(stop.stopColor) && stop.stopOpacity === undefined)
      yield `phones ignore the opacity in the colour ${stop.stopColor}: set \`stopOpacity\` (${place})`;
}

function isRotatedIn3d({ props }: ViewNode) {
  return props.transform?.some((each) => 'rotateX' in each || 'rotateY' in each);
}

/** VoiceOver treats an accessible view as one element: controls inside it can't be reached, except links in a text. */
function* nestedControls({ name, props, children }: ViewNode) {
  if (!props.accessible || name === 'RCTText') return;
  for (const view of allViews(children))
    if (view.props.onClick || view.name.includes('TextInput'))
      yield `VoiceOver can't reach a control inside another control: move it out (${placeOf(view)})`;
}
