/**
 * Opens every screen of every stack with the code that phones run, which the browser never does. React Native's own
 * renderer draws it; the native side is played. The platform is the preview's.
 *
 *     node tests/phone/walk.ts ios Notice      the iPhone's screens whose name holds "Notice"
 *     node tests/phone/walk.ts ios road/       only the roads, or one by its name
 *
 * A new screen joins by being in its stack's table; the way to one that needs more than its name stands in its feature's
 * `feature.ts`. Each has a phone and a school of its own. It fails when anything throws, rejects unheard or calls
 * `console.error`, when a native module or method doesn't exist, when a native view or method gets what its interface
 * doesn't take, when pinyin can't be typed into a field, and when another screen is shown, or no answer of the platform's.
 * One that asks for a right of the phone's is opened once more, where the user refuses it. Two root views share a back key.
 *
 * It also goes the roads of `roads.ts`, on which phones run code of their own: pictures, films, voices, documents and codes have
 * to arrive as the user chose them. `media.ts` says what the phone makes of them; its files lie in memory (`files.ts`).
 *
 * It fails, too, when a phone gives a view another size or place than a browser does, whose side the preview shows. On a phone
 * "100%" leaves out the parent's padding, "50%" of a parent that is as wide as its content is half of all the room there, and
 * `flex` gets nothing in such a row. Both understand points, and edges such as `left: 0, right: 0`.
 *
 * The phone is a small one with a notch, set to large letters: `reach.ts` tells which words those cut off, and which controls lie
 * under the phone's own bar.
 *
 * On an iPhone it fails when a control lies in what can be pressed: its screen reader takes that as one thing.
 *
 * It can't tell fonts, gestures, how an animation looks, or what native code does with a value. Web pages count as loaded.
 * What Expo's modules take isn't looked at: they refuse by an error what doesn't fit.
 *
 * A new native package needs nothing here: its own interface files say what exists. Where its screen fails for want of an
 * answer ("… of undefined"), name the method in `answers.ts`. When all screens fail alike after an upgrade, React Native
 * asks for something new: the error names it, and it belongs into `phone.ts` or `views.ts`.
 */
import { startPreview } from '../../preview/server.ts';
import { showsErrors, TIME, wayTo } from '../walkWays.ts';
import { bundleFor, type Os } from './bundle.ts';
import { CACHE } from './files.ts';
import { differences } from './inBrowser.ts';
import { readInterfaces } from './interfaces.ts';
import { type Phone, startPhone } from './phone.ts';
import { outOfReach } from './reach.ts';
import { type Road, roads } from './roads.ts';
import { goOn, press, rest, spell } from './user.ts';
import { allViews, drawnBy, placeOf, type ViewNode } from './views.ts';

const [, , os = 'android', only = ''] = process.argv as [string, string, Os?, string?];
/** They mostly wait. */
const PHONES_AT_ONCE = 16;
const interfaces = readInterfaces(os);
const bundle = await bundleFor(os);
const { url } = await startPreview({ scripts: async () => [], answer: (_, res) => void res.writeHead(404).end() });

const faults: { screen: string; fault: string }[] = [];
const wanted = (await allScreens()).filter((screen) => screen.includes(only));
const wantedRoads = Object.keys(roads).filter((name) => `road/${name} ${roads[name]?.link}`.includes(only));
if (wanted.length + wantedRoads.length === 0) throw new Error(`No screen or road has "${only}" in its name`);
const screens = wanted.values();
// The preview forgets a school when a hundred others have been used since: the long ways come first.
await Promise.all([...wantedRoads.map(goRoad), os === 'android' && tryBackKey()]);
await Promise.all(Array.from({ length: PHONES_AT_ONCE }, visitInTurn));

for (const [fault, [first, ...others]] of Map.groupBy(faults, ({ fault }) => fault))
  console.log(`${os} ${first?.screen}${others.length > 0 ? ` and ${others.length} more` : ''}: ${fault}`);
if (faults.length === 0)
  console.log(`${os}: nothing is wrong with ${wanted.length} screens and ${wantedRoads.length} roads`);
process.exit(faults.length > 0 ? 1 : 0);

async function allScreens(): Promise<string[]> {
  const phone = await switchOn('teacher', 'list');
  const found = phone.run(() => phone.global.allScreens());
  phone.stop();
  if (!found) throw new Error(`The app doesn't start on ${os}: ${[...phone.faults].join('; ')}`);
  return found;
}

async function visitInTurn() {
  for (const screen of screens) {
    const { isAskedForRight } = await visit(screen);
    if (isAskedForRight) await visit(screen, true);
  }
}

/** A phone that `refusesRights` has to show why the screen can't go on, wherever that is. */
async function visit(screen: string, refusesRights = false) {
  const [stack = '', route = ''] = screen.split('/');
  const way = wayTo(stack, route, url);
  const phone = await switchOn(way.as, screen, refusesRights);
  phone.open(way.link.slice('rn://'.length));
  await rest(phone);
  const missing = await goOn(phone, way.steps);
  // A web page can't be touched here: what it opens is shown without its record.
  const isBehindWebPage = missing !== undefined && [...allViews(phone.views)].some(({ name }) => name === 'RNCWebView');
  if (isBehindWebPage) {
    phone.run(() => phone.global.goOnTo(route));
    await rest(phone);
  }

  const shown = phone.run(() => phone.global.shownScreen());
  if (shown !== route && !refusesRights) phone.faults.add(missing ? `there is no "${missing}"` : `${shown} is shown`);
  const lacks = [
    ...look(phone, isBehindWebPage || showsErrors(stack)),
    ...outOfReach(phone.views),
    ...(await differences(phone.views)),
  ];
  await spell(phone);
  // Above the screens, as in the gallery's sheet, a text comes back a step later.
  if (press(phone, '写备注')) {
    await rest(phone);
    await spell(phone);
  }
  phone.stop();
  for (const fault of [...phone.faults, ...lacks])
    faults.push({ screen, fault: refusesRights ? `without a right, ${fault}` : fault });
  return phone;
}

/** Android's back key: of several root views it belongs to the one that the user sees, and there to a window before the screen. */
async function tryBackKey() {
  const phone = await switchOn('teacher', 'back');
  for (const rootTag of [1, 11]) {
    phone.open('ExampleStack', rootTag);
    await rest(phone);
    phone.run(() => phone.global.goOnTo('OverlaysPage'));
    await rest(phone);
  }
  const goBack = async (front: number, left: string) => {
    phone.front = front;
    phone.run(() => phone.global.pressBack());
    await rest(phone);
    const shown = phone.run(() => phone.global.shownScreen());
    if (shown !== left) phone.faults.add(`the back key leads to ${shown} in place of ${left}`);
  };
  await goBack(21, 'OverlaysPage'); // in one that is still opening
  press(phone, '居中弹窗');
  await rest(phone);
  await goBack(11, 'OverlaysPage');
  if ([...allViews(phone.views)].some((view) => drawnBy(view).includes('ModalFrame')))
    phone.faults.add('a window that has been closed stays');
  await goBack(1, 'Home'); // in another tab
  phone.stop();
  for (const fault of phone.faults) faults.push({ screen: 'ExampleStack/OverlaysPage', fault });
}

/** Goes a road of `roads.ts`. One that asks for a right is gone once more, as far as it leads, where the user refuses it. */
async function goRoad(name: string) {
  const { as, link, steps, ends } = roads[name] as Road;
  for (const refusesRights of [false, true]) {
    const world = `${name}${refusesRights ? ', refused' : ''}`;
    const phone = await switchOn(as, world, refusesRights);
    phone.open(link.slice('rn://'.length));
    await rest(phone);
    const missing = await goOn(phone, steps);
    const shown = [...allViews(phone.views)].map(({ props }) => props.text ?? '');
    const found = await withFiles([...shown, ...phone.said, ...phone.handedOver, await toldFrom(world)].join('\n'));
    if (!refusesRights) {
      if (missing) phone.faults.add(`there is no "${missing}"`);
      for (const end of ends) if (!found.includes(end)) phone.faults.add(`it doesn't end with "${end}"`);
    }
    // Whoever got a file to share may read it later.
    for (const file of phone.files.list(CACHE))
      if (!file.startsWith(`${CACHE}shared/`)) phone.faults.add(`it leaves ${file} on the phone`);
    phone.stop();
    for (const fault of phone.faults) faults.push({ screen: world, fault });
    if (!phone.isAskedForRight) return;
  }
}

/** What the platform was told. */
async function toldFrom(world: string) {
  const asked = await (await fetch(`${url}preview/worlds/${encodeURIComponent(world)}/requests`)).json();
  return JSON.stringify(asked.filter(({ method }: { method: string }) => method !== 'GET'));
}

/** The texts with each stored file in place of its address. */
async function withFiles(texts: string) {
  const addresses = [...new Set(texts.match(/http:\/\/store-[^"?\s]+/g))];
  const files = await Promise.all(addresses.map(async (address) => (await fetch(address)).text()));
  return [texts, ...files].join('\n');
}

async function switchOn(as: string, world: string, refusesRights = false) {
  const page = await (await fetch(`${url}?${new URLSearchParams({ os, as, world, time: TIME })}`)).text();
  const [, boot = ''] = /window\.boot = (.*?)<\/script>/s.exec(page) ?? [];
  return startPhone(bundle, interfaces, JSON.parse(boot), refusesRights);
}

/** What is wrong with what a screen shows below its header. */
function* look(phone: Phone, mayFail: boolean) {
  const views = [...allViews(phone.views)].filter((view) => !drawnBy(view).includes('Header'));
  if (!views.some(({ name, children }) => children.length === 0 && name !== 'RCTView')) yield 'it is blank';
  for (const view of views) {
    const text = view.props.text ?? '';
    const place = placeOf(view);
    if (/加载中|点击重试/.test(text) && !mayFail) yield `it shows "${text}" (${place})`;
    if (/null|undefined|NaN/.test(text)) yield `it shows "${text}" (${place})`;
    const { allowFontScaling = true, maxFontSizeMultiplier } = view.props;
    if (/^RCTText$|TextInput/.test(view.name) && allowFontScaling && !maxFontSizeMultiplier)
      yield `letters outgrow their place on a phone with large ones (${place})`;
    for (const { uri } of [view.props.source ?? []].flat())
      if (uri && !/^[\w-]+:/.test(uri) && !mayFail)
        yield `a phone finds no "${uri}": write the whole address (${place})`;
    yield* otherwiseThanInBrowser(view, place);
    if (os === 'ios') yield* heldControls(view);
    const loose = view.children.find((child) => child.name === 'RCTRawText');
    if (loose && !view.name.includes('Text')) yield `"${loose.props.text}" stands in no Text (${place})`;
  }
}

/** What a browser draws, and a phone's own code otherwise. */
function* otherwiseThanInBrowser({ name, props, children, handle }: ViewNode, place: string) {
  const { fontSize = 14, lineHeight, selectionColor = 0 } = props;
  const isChinese = children.some((child) => /\p{Script=Han}/u.test(child.props.text ?? ''));
  if (name === 'RCTText' && isChinese && lineHeight && lineHeight < 1.19 * fontSize)
    yield `an iPhone cuts the top of its characters (${place})`;
  if (name === 'AndroidTextInput' && selectionColor >>> 24 === 255) yield `its marked text can't be read (${place})`;
  if (children.length > 1 && children.some(isTurnedInDepth))
    yield `an iPhone turns a view through its neighbours: give it a box of its own (${place})`;
  if (name !== 'RNSVGLinearGradient') return;
  for (const { props: stop } of [handle.return?.memoizedProps?.children ?? []].flat())
    if (/^rgba|^#(.{4}|.{8})$/.test(stop.stopColor) && stop.stopOpacity === undefined)
      yield `its colour ${stop.stopColor} is drawn without its opacity (${place})`;
}

function isTurnedInDepth({ props }: ViewNode) {
  return props.transform?.some((each) => 'rotateX' in each || 'rotateY' in each);
}

/** VoiceOver takes what is accessible as one thing, whatever lies in it; only a text tells of its links. */
function* heldControls({ name, props, children }: ViewNode) {
  if (!props.accessible || name === 'RCTText') return;
  for (const view of allViews(children))
    if (view.props.onClick || view.name.includes('TextInput'))
      yield `VoiceOver can't reach a control in a button: put it beside what is pressed (${placeOf(view)})`;
}
