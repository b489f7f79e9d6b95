import { AppRegistry, DeviceEventEmitter, TextInput } from 'react-native';

// The two doors by which a native host reaches the screens: it opens root views and sends device events.
Object.assign(globalThis, { screenLayer: { AppRegistry, DeviceEventEmitter } });

// react-native-web knows the state of a text input only by its older name.
const { State } = TextInput as unknown as { State: Record<string, unknown> };
State.currentlyFocusedInput ??= State.currentlyFocusedField;

// Focusing a field that is still off screen makes the browser scroll clipped boxes: put them back.
document.addEventListener(
  'scroll',
  ({ target }) => {
    if (target instanceof HTMLElement && target.scrollTop > 0 && getComputedStyle(target).overflowY === 'hidden')
      target.scrollTop = 0;
  },
  true,
);
