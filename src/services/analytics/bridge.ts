import { AppState, DeviceEventEmitter } from 'react-native';
import type { SensorsEventRecord } from '#/services/native/hostRecords';
import { NativeMethods, type SensorsAnalyticsState } from '#/services/native/NativeMethods';
import { settings } from '#/settings';
import { type EventProperties, mapSensorsEvent } from './eventNames';
import { containerTag, viewTag } from './viewTags';

type Route = { key: string; name: string };
type Root = {
  route: () => Route | undefined;
  /** The key of the screen last reported; undefined if the screen has to be reported again. */
  reported?: string;
};
type PressEvent = { target?: unknown; nativeEvent?: { target?: unknown } };

const roots = new Map<number, Root>();
let isForeground = AppState.currentState === 'active';
/** The host's `generation` when it was last read. When it changes, every screen is reported again. */
let generation = '';

/** Must be called first, so that no event of the host and no press is missed. */
export function startAnalytics() {
  DeviceEventEmitter.addListener('SensorsAnalyticsStateChanged', observeAll);
  DeviceEventEmitter.addListener('SensorsAnalyticsRootVisibilityChanged', observeAll);
  AppState.addEventListener('change', (state) => {
    if ((state === 'active') === isForeground) return;
    isForeground = !isForeground;
    if (!isForeground) forgetReports();
    observeAll();
  });
  Object.assign(globalThis, {
    __ombriSensorsClick(event: PressEvent, component: unknown) {
      try {
        captureSensorsClick(event, component);
      } catch {
        // A press must work even if it can't be reported.
      }
    },
  });
}

/** Sends a feature's named event. Drops it silently if the host doesn't allow analytics or the SDK would refuse it. */
export function sendSensorsEvent(
  type: 'track' | 'timerStart' | 'timerEnd',
  eventName: string,
  properties?: EventProperties,
  scope = 'rn',
) {
  const state = readSensorsAnalyticsState();
  const event = state.allowed && mapSensorsEvent(eventName, properties);
  if (event) send({ type, ...event, scope, generation: state.generation });
}

/** Registers a root view and reports its screen. The returned function unregisters it. */
export function registerSensorsRoot(tag: number, route: Root['route']) {
  if (!isTag(tag)) return () => {};
  const root: Root = { route };
  roots.set(tag, root);
  observeSensorsRoute(tag);
  return () => {
    if (roots.get(tag) === root) roots.delete(tag);
  };
}

/** Reports the screen that a root view shows, unless it has been reported already. */
export function observeSensorsRoute(tag: number) {
  const { allowed } = reconcile();
  const root = roots.get(tag);
  if (!root) return;
  if (!allowed || !isRootVisible(tag)) {
    root.reported = undefined;
    return;
  }
  const route = root.route();
  if (!route?.key || !route.name || route.key === root.reported) return;
  const isSent = send({
    type: 'viewScreen',
    url: `rn/${route.name}`,
    rootTag: tag,
    scope: `rn:${tag}`,
    generation,
    properties: { $screen_name: route.name, $title: route.name },
  });
  if (isSent) root.reported = route.key;
}

/** Reports a press. If its screen has not been reported yet, reports that first. */
export function captureSensorsClick({ target, nativeEvent }: PressEvent, component?: unknown) {
  if (!reconcile().allowed || !isForeground) return;
  const targetTag = [nativeEvent?.target, target, component].map(viewTag).find(isTag);
  if (!targetTag) return;
  const tag = rootAround(target) ?? rootAround(component) ?? onlyVisibleRoot();
  const root = tag && roots.get(tag);
  if (!root) return;
  observeSensorsRoute(tag);
  const route = root.route();
  if (!route || route.key !== root.reported) return;
  send({
    type: 'click',
    rootTag: tag,
    targetTag,
    scope: `rn:${tag}`,
    generation,
    properties: { $screen_name: route.name, $title: route.name, $url: `rn/${route.name}` },
  });
}

/** Whether the host allows analytics. Asked again each time, because the user may withdraw consent. */
export function readSensorsAnalyticsState(): SensorsAnalyticsState {
  try {
    const state = ['android', 'ios'].includes(settings.os) ? NativeMethods?.getSensorsAnalyticsState() : undefined;
    const current = typeof state?.generation === 'string' ? state.generation : '';
    return { allowed: state?.allowed === true && current !== '', generation: current };
  } catch {
    return { allowed: false, generation: '' };
  }
}

function reconcile() {
  const state = readSensorsAnalyticsState();
  if (state.generation !== generation) {
    generation = state.generation;
    forgetReports();
  }
  return state;
}

function forgetReports() {
  for (const root of roots.values()) root.reported = undefined;
}

function observeAll() {
  for (const tag of roots.keys()) observeSensorsRoute(tag);
}

function send(record: SensorsEventRecord) {
  const state = readSensorsAnalyticsState();
  if (!state.allowed || state.generation !== record.generation) return false;
  if (record.rootTag && !isRootVisible(record.rootTag)) return false;
  try {
    NativeMethods?.sendSensorsAnalytics(JSON.stringify(record));
    return true;
  } catch {
    return false;
  }
}

/** Whether the user sees the root view with this tag. */
export function isRootVisible(tag: number) {
  try {
    return isForeground && NativeMethods?.getSensorsAnalyticsRootVisibility(tag) === true;
  } catch {
    return false;
  }
}

/** Whether the user sees any of the root views. A page of the host, or another app, may cover them all. */
export const isAnyRootVisible = () => [...roots.keys()].some(isRootVisible);

/** The tag of the root view that contains an element. */
function rootAround(element: unknown) {
  const visited = new Set<unknown>();
  let ancestor = parent(element);
  while (ancestor && visited.size < 256 && !visited.has(ancestor)) {
    const tag = containerTag(ancestor);
    if (tag && roots.has(tag)) return tag;
    visited.add(ancestor);
    ancestor = parent(ancestor);
  }
  return undefined;
}

const parent = (element: unknown) => (element as { parentElement?: unknown } | null | undefined)?.parentElement;

function onlyVisibleRoot() {
  const [first, ...others] = [...roots.keys()].filter(isRootVisible);
  return others.length === 0 ? first : undefined;
}

const isTag = (tag: unknown): tag is number => Number.isSafeInteger(tag) && Number(tag) > 0;
