import { DeviceEventEmitter } from 'react-native';
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Analytics } from './Analytics';
import { observeSensorsRoute, registerSensorsRoot, startAnalytics } from './bridge';
import { mapSensorsEvent } from './eventNames';

/** A host with analytics: what it allows and shows can be set, what it was sent is kept. */
const host = vi.hoisted(() => ({
  state: { allowed: true, generation: '1' } as unknown,
  visible: [] as number[],
  sent: [] as Record<string, unknown>[],
  isBroken: false,
}));
vi.mock('#/services/native/NativeMethods', () => ({
  NativeMethods: {
    getSensorsAnalyticsState: () => host.state,
    getSensorsAnalyticsRootVisibility: (tag: number) => host.visible.includes(tag),
    sendSensorsAnalytics(record: string) {
      if (host.isBroken) throw new Error('The SDK has not started');
      host.sent.push(JSON.parse(record));
    },
  },
}));

/** What was sent since the last look: "viewScreen 11 ListScreen". */
const sent = () =>
  host.sent.splice(0).map((record) => {
    const { $screen_name } = record.properties as { $screen_name?: string };
    return `${record.type} ${record.rootTag ?? record.event} ${$screen_name ?? ''}`.trim();
  });

const open = new Map<number, () => void>();
/** Opens a visible root view; the returned function moves it to another screen. */
function rootView(tag: number, first: string) {
  let route = { key: `${first}-1`, name: first, params: { token: 'secret' } };
  host.visible.push(tag);
  open.set(
    tag,
    registerSensorsRoot(tag, () => route),
  );
  return (key: string) => {
    route = { ...route, key, name: key.replace(/-.*/, '') };
    observeSensorsRoute(tag);
  };
}

const emit = (event: string, data?: unknown) => DeviceEventEmitter.emit(event, data);
const setState = (state: unknown) => {
  host.state = state;
  emit('SensorsAnalyticsStateChanged');
};

beforeAll(startAnalytics);
beforeEach(() => setState({ allowed: true, generation: '1' }));
afterEach(() => {
  for (const close of open.values()) close();
  open.clear();
  Object.assign(host, { visible: [], sent: [], isBroken: false });
});

describe('named events', () => {
  const legacy = 'signIn_sick-leave_submit_click';
  test.each([
    ['found_open', undefined, { event: 'found_open', properties: {} }],
    ['constructor', { a: 1 }, { event: 'constructor', properties: { a: 1 } }],
    ['a'.repeat(100), undefined, { event: 'a'.repeat(100), properties: {} }],
    ['a'.repeat(101), undefined, undefined],
    ['1st_click', undefined, undefined],
    ['tab.click', undefined, undefined],
    ['tab-click', undefined, undefined],
    ['签到', undefined, undefined],
    ['', undefined, undefined],
    [undefined, undefined, undefined],
    ['found_open', [1], undefined],
    ['found_open', null, undefined],
    ['found_open', 'text', undefined],
    [
      legacy,
      { disease_type: 2 },
      { event: 'signIn_sick_leave_submit_click', properties: { disease_type: 2, legacy_event_name: legacy } },
    ],
    [legacy, { legacy_event_name: 'other' }, undefined],
  ])('are checked before they are sent: %s %j', (name, properties, expected) => {
    expect(mapSensorsEvent(name as string, properties as Record<string, unknown>)).toEqual(expected);
  });

  test('are sent whether or not a root view is visible', () => {
    Analytics.track('found_open', { tab: 1 });
    Analytics.trackTimerStart('found_view');
    Analytics.trackTimerEnd('found_view', { from: 'home' });
    const common = { scope: 'rn', generation: '1' };
    expect(host.sent).toEqual([
      { ...common, type: 'track', event: 'found_open', properties: { tab: 1 } },
      { ...common, type: 'timerStart', event: 'found_view', properties: {} },
      { ...common, type: 'timerEnd', event: 'found_view', properties: { from: 'home' } },
    ]);
  });

  test('that can’t be turned into JSON or sent are dropped', () => {
    const circle: Record<string, unknown> = {};
    circle.self = circle;
    Analytics.track('found_open', circle);
    host.isBroken = true;
    Analytics.track('found_open');
    expect(sent()).toEqual([]);
  });
});

test.each([
  [{ allowed: false, generation: '1' }],
  [{ allowed: true, generation: '' }],
  [{ allowed: 1, generation: '1' }],
  [{ allowed: true, generation: 1 }],
  [null],
])('nothing is sent while the host says %j', (state) => {
  setState(state);
  const goTo = rootView(11, 'ListScreen');
  goTo('DetailScreen-1');
  Analytics.track('found_open');
  press({ nativeEvent: { target: 5 } });
  expect(sent()).toEqual([]);
});

describe('a screen', () => {
  test('is reported once each time it is shown, without its parameters', () => {
    const goTo = rootView(11, 'ListScreen');
    expect(host.sent).toEqual([
      {
        type: 'viewScreen',
        url: 'rn/ListScreen',
        rootTag: 11,
        scope: 'rn:11',
        generation: '1',
        properties: { $screen_name: 'ListScreen', $title: 'ListScreen' },
      },
    ]);
    sent();
    goTo('ListScreen-1');
    goTo('DetailScreen-1');
    goTo('ListScreen-1');
    expect(sent()).toEqual(['viewScreen 11 DetailScreen', 'viewScreen 11 ListScreen']);
  });

  test('is reported again for each visible root view when the generation changes', () => {
    rootView(11, 'ListScreen');
    rootView(21, 'DetailScreen');
    rootView(31, 'HiddenScreen');
    sent();
    host.visible = [11, 21];
    setState({ allowed: true, generation: '2' });
    expect(sent()).toEqual(['viewScreen 11 ListScreen', 'viewScreen 21 DetailScreen']);
    emit('SensorsAnalyticsStateChanged');
    expect(sent()).toEqual([]);
  });

  test('is reported again when its root view or the app comes back', () => {
    rootView(11, 'ListScreen');
    sent();
    host.visible = [];
    emit('SensorsAnalyticsRootVisibilityChanged');
    host.visible = [11];
    emit('SensorsAnalyticsRootVisibilityChanged');
    expect(sent()).toEqual(['viewScreen 11 ListScreen']);

    emit('appStateDidChange', 'inactive');
    emit('appStateDidChange', 'background');
    emit('SensorsAnalyticsRootVisibilityChanged');
    expect(sent()).toEqual([]);
    emit('appStateDidChange', 'active');
    expect(sent()).toEqual(['viewScreen 11 ListScreen']);
  });

  test('that could not be reported is tried again', () => {
    host.isBroken = true;
    const goTo = rootView(11, 'ListScreen');
    host.isBroken = false;
    goTo('ListScreen-1');
    expect(sent()).toEqual(['viewScreen 11 ListScreen']);
  });

  test('is reported for the newest of several root views with the same tag', () => {
    rootView(11, 'ListScreen');
    const closeOld = open.get(11);
    const goTo = rootView(11, 'DetailScreen');
    closeOld?.();
    sent();
    goTo('DetailScreen-2');
    open.get(11)?.();
    goTo('DetailScreen-3');
    expect(sent()).toEqual(['viewScreen 11 DetailScreen']);
  });
});

/** A native view as React Native gives it to a press. */
type View = { __nativeTag: number; parentElement?: View };
type PressEvent = { target?: View; nativeEvent?: { target?: unknown } };
const press = (event: PressEvent, component?: View) =>
  (globalThis as unknown as { __ombriSensorsClick(event: PressEvent, component?: View): void }).__ombriSensorsClick(
    event,
    component,
  );
const inRoot = (tag: number, depth = 3): View => {
  let view: View = { __nativeTag: tag };
  for (let i = 0; i < depth; i++) view = { __nativeTag: 1000 + i, parentElement: view };
  return view;
};

describe('a press', () => {
  test('is reported with its view, root view and screen', () => {
    rootView(11, 'ListScreen');
    rootView(21, 'DetailScreen');
    sent();
    press({ nativeEvent: { target: 54 }, target: inRoot(21) });
    expect(host.sent).toEqual([
      {
        type: 'click',
        rootTag: 21,
        targetTag: 54,
        scope: 'rn:21',
        generation: '1',
        properties: { $screen_name: 'DetailScreen', $title: 'DetailScreen', $url: 'rn/DetailScreen' },
      },
    ]);
    sent();
    press({}, inRoot(11));
    expect(host.sent).toMatchObject([{ type: 'click', rootTag: 11, targetTag: 1002 }]);
  });

  test('is reported only after its screen, and never for a hidden root view', () => {
    host.isBroken = true;
    rootView(11, 'ListScreen');
    press({ target: inRoot(11) });
    host.isBroken = false;
    press({ target: inRoot(11) });
    expect(sent()).toEqual(['viewScreen 11 ListScreen', 'click 11 ListScreen']);
    host.visible = [];
    press({ target: inRoot(11) });
    expect(sent()).toEqual([]);
  });

  test('outside all known root views is reported for the visible one, if there is only one', () => {
    rootView(11, 'ListScreen');
    rootView(21, 'DetailScreen');
    sent();
    const circle: View = { __nativeTag: 7 };
    circle.parentElement = circle;
    press({ target: circle });
    press({ target: inRoot(11, 300) });
    expect(sent()).toEqual([]);
    host.visible = [21];
    press({ target: circle });
    press({ target: inRoot(11, 300) });
    expect(sent()).toEqual(['click 21 DetailScreen', 'click 21 DetailScreen']);
  });

  test('without a view isn’t reported', () => {
    rootView(11, 'ListScreen');
    sent();
    press({});
    press({ nativeEvent: { target: 0 } });
    press(undefined as unknown as PressEvent);
    expect(sent()).toEqual([]);
  });
});
