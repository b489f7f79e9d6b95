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

// Workaround: react-native-web has `currentlyFocusedInput` only under its older name. Remove it when it has the new name.
const { State } = TextInput as unknown as { State: Record<string, unknown> };
State.currentlyFocusedInput ??= State.currentlyFocusedField;

// Workaround: while a page is covered, react-native-web reports the size 0 for everything on it, which would stop animations
// half way and reset tabs. A phone reports nothing. Remove it when react-native-web ignores elements that aren't displayed.
globalThis.ResizeObserver = class extends ResizeObserver {
  constructor(callback: ResizeObserverCallback) {
    super((entries, observer) => {
      const displayed = entries.filter(({ target }) => target.getClientRects().length > 0);
      if (displayed.length > 0) callback(displayed, observer);
    });
  }
};

// Workaround: the lists of react-native-web render further rows only when nothing is animated or touched, and the browser is
// idle, which can take seconds. Lists on phones don't wait. Remove it when react-native-web has no `InteractionManager` any more.
InteractionManager.setDeadline(50);
InteractionManager.createInteractionHandle = () => 1;
InteractionManager.clearInteractionHandle = () => {};

// Workaround: when a field that is still off screen gets the focus, the browser scrolls the boxes around it, even those with
// `overflow: hidden`. This scrolls them back. A position that is 0 already isn't set, because that would stop a running scroll in
// the other direction. Remove it when react-native-web writes `overflow: clip` instead.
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
