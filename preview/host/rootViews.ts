import { element } from './dom.ts';

type Emitter = { emit(event: string, data?: unknown): void };
type ScreenLayer = {
  AppRegistry: { runApplication(name: string, options: object): { unmount(): void } };
  DeviceEventEmitter: Emitter;
};

/** A page above the host's home: a root view, which has a `tag`, or a page of the host itself. */
type Page = { box: HTMLElement; tag?: number; closed?: () => void };

const SLIDE_TIME = 220;
const pages: Page[] = [];
let lastTag = 0;
let loading: Promise<ScreenLayer> | undefined;
let loaded: ScreenLayer | undefined;

/** Loads the screens' scripts once, as a host does at its start. After a failure, the next page tries again. */
export function screenLayer() {
  loading ??= load().catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}

async function load() {
  const scripts: string[] = await (await fetch('/preview/scripts')).json();
  for (const src of scripts)
    await new Promise((done, fail) => document.head.append(element('script', { src, load: done, error: fail })));
  loaded = (globalThis as unknown as { screenLayer: ScreenLayer }).screenLayer;
  return loaded;
}

export const emit = async (event: string, data?: unknown) => (await screenLayer()).DeviceEventEmitter.emit(event, data);

/** Opens a root view on a deep link, above whatever is open. */
export async function openRootView(initialRoute: string) {
  const tag = ++lastTag;
  const message = element('p', { class: 'note late' }, '正在打包页面，第一次需要一会儿…');
  const page: Page = { box: element('div', { class: 'page root', 'data-root-tag': String(tag) }, message), tag };
  show(page);
  const layer = await screenLayer().catch(() => undefined);
  if (!layer) {
    message.textContent = '页面没能打包，原因见启动预览的终端。改好后请重新打开。';
    return;
  }
  message.remove();
  if (!page.box.isConnected) return; // closed before the scripts had loaded
  const initialProps = { initialRoute, rootTag: tag };
  const root = layer.AppRegistry.runApplication('HomeSchool', { rootTag: page.box, initialProps });
  page.closed = () => root.unmount();
  layer.DeviceEventEmitter.emit('SensorsAnalyticsRootVisibilityChanged');
}

/** Shows a page of the host itself, with a title and a back button. */
export function openHostPage(title: string, ...content: HTMLElement[]) {
  const back = element('button', { class: 'back', 'aria-label': '返回', click: () => closeTop() }, '‹');
  show({
    box: element('section', { class: 'page', 'aria-label': title }, element('header', {}, back, title), ...content),
  });
}

function show(page: Page) {
  // A page that the user opens slides in; one that the address opens appears at once.
  if (document.readyState === 'complete') page.box.classList.add('entering');
  pages.push(page);
  document.body.append(page.box);
  enableOnlyTopPage();
}

/** Lets only the top page take taps, and none while a page closes, as on a phone: a double tap opens or closes only one. */
function enableOnlyTopPage() {
  const top = pages.at(-1)?.box ?? document.querySelector('.home');
  for (const box of document.querySelectorAll<HTMLElement>('.home, .page')) box.inert = box !== top;
}

export function closeTop() {
  const page = pages.pop();
  if (!page) return;
  page.box.classList.add('leaving');
  page.box.inert = true;
  setTimeout(() => {
    page.closed?.();
    page.box.remove();
    enableOnlyTopPage();
  }, SLIDE_TIME);
  loaded?.DeviceEventEmitter.emit('SensorsAnalyticsRootVisibilityChanged');
  if (isRootView()) resume();
}

/** Tells the screens that the user is back from a page above them. */
export const resume = () => loaded?.DeviceEventEmitter.emit('activity_on_resume');

/** Android's back key: a root view handles it itself. The host closes its own pages, and a root view that is still loading. */
export function pressBack() {
  const key = { isHandled: false };
  if (isRootView()) loaded?.DeviceEventEmitter.emit('hardwareBackPress', key);
  if (!key.isHandled) closeTop();
}

export const isVisible = (tag: number) => pages.at(-1)?.tag === tag;
const isRootView = () => pages.at(-1)?.tag !== undefined;
