import 'expo'; // installs the loader that `import()` needs for the other parts of the bundle
// @ts-expect-error: phones no longer have an InteractionManager
import { AppRegistry, DeviceEventEmitter, InteractionManager, TextInput } from 'react-native';
import { hasPrefetch, routesOf } from './routesOf';

Object.assign(globalThis, {
  screenLayer: {
    // How a native host reaches the screens: it opens root views and sends device events.
    AppRegistry,
    DeviceEventEmitter,
    routesOf,
    hasPrefetch,
  },
});

// react-native-web has `currentlyFocusedInput` only under its older name.
const { State } = TextInput as unknown as { State: Record<string, unknown> };
State.currentlyFocusedInput ??= State.currentlyFocusedField;

// While a page is covered, a browser reports the size 0 for everything on it; a phone doesn't. These reports are dropped: they
// would stop animations half way and reset tabs.
globalThis.ResizeObserver = class extends ResizeObserver {
  constructor(tell: ResizeObserverCallback) {
    super((entries, observer) => {
      const drawn = entries.filter(({ target }) => target.getClientRects().length > 0);
      if (drawn.length > 0) tell(drawn, observer);
    });
  }
};

// Lists render more rows after animations have ended. By default react-native-web then also waits until the browser is idle,
// which can take seconds.
InteractionManager.setDeadline(50);

// Focusing a field that is still off screen makes the browser scroll boxes with `overflow: hidden`: scroll them back. A
// position that is 0 already isn't set, because that would stop a running scroll in the other direction.
document.addEventListener(
  'scroll',
  ({ target }) => {
    if (!(target instanceof HTMLElement)) return;
    const { overflowX, overflowY } = getComputedStyle(target);
    if (overflowX === 'hidden' && target.scrollLeft !== 0) target.scrollLeft = 0;
    if (overflowY === 'hidden' && target.scrollTop !== 0) target.scrollTop = 0;
  },
  true,
);
