import 'expo'; // brings what loads the parts of the bundle that `import()` names
// @ts-expect-error: phones no longer have an InteractionManager
import { AppRegistry, DeviceEventEmitter, InteractionManager, TextInput } from 'react-native';
import { asksAhead, routesOf } from './routesOf';

Object.assign(globalThis, {
  screenLayer: {
    // The two doors by which a native host reaches the screens: it opens root views and sends device events.
    AppRegistry,
    DeviceEventEmitter,
    routesOf,
    asksAhead,
  },
});

// react-native-web knows the state of a text input only by its older name.
const { State } = TextInput as unknown as { State: Record<string, unknown> };
State.currentlyFocusedInput ??= State.currentlyFocusedField;

// A browser takes all sizes from a page that is covered, where a phone leaves them. Told of it, what moves there would stop half
// way, and other tabs would begin anew.
globalThis.ResizeObserver = class extends ResizeObserver {
  constructor(tell: ResizeObserverCallback) {
    super((entries, observer) => {
      const drawn = entries.filter(({ target }) => target.getClientRects().length > 0);
      if (drawn.length > 0) tell(drawn, observer);
    });
  }
};

// Lists draw further rows after whatever moves has come to rest. Left to itself, react-native-web then waits for an idle
// moment too, which a busy browser doesn't have for seconds.
InteractionManager.setDeadline(50);

// Focusing a field that is still off screen makes the browser scroll clipped boxes: put them back. One that is in place
// is left alone: setting it would stop a scroll that is under way in the other direction.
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
