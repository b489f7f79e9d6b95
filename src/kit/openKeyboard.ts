import { useEffect, useState } from 'react';
import { Keyboard, TextInput } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

/** How much of the window the keyboard covers, if it is open when the component mounts; 0 once it has closed. */
export function useOpenKeyboard() {
  const { height } = useSafeAreaFrame();
  // Workaround: an iPhone that is set to prefer cross-fade transitions reports a closed keyboard at 0, not at the window's end. Remove
  // it when React Native's `KeyboardAvoidingView` no longer checks for this.
  const [top, setTop] = useState(() => Keyboard.metrics()?.screenY || height);
  useEffect(() => {
    const onHide = () => setTop(Number.POSITIVE_INFINITY);
    const events = ['keyboardWillHide', 'keyboardDidHide'] as const;
    const listeners = events.map((event) => Keyboard.addListener(event, onHide));
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return Math.max(height - top, 0);
}

/**
 * The same for a keyboard that a web page has opened, otherwise 0. The app can't close that keyboard as it does for its own fields.
 *
 * Workaround: React Native's `KeyboardAvoidingView` ignores a keyboard that is already open when it mounts. Remove it when it makes
 * room for that keyboard, too.
 */
export function useForeignKeyboard() {
  const [isForeign] = useState(() => !TextInput.State.currentlyFocusedInput());
  const covered = useOpenKeyboard();
  return isForeign ? covered : 0;
}
