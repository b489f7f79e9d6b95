import { useEffect, useState } from 'react';
import { Keyboard, TextInput } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

/** How much of the window the keyboard covers, if it is open when the component mounts; 0 once it has closed. */
export function useOpenKeyboard() {
  const { height } = useSafeAreaFrame();
  const [top, setTop] = useState(() => Keyboard.metrics()?.screenY || height); // an iPhone may return 0 after it has closed
  useEffect(() => {
    const leave = () => setTop(Number.POSITIVE_INFINITY);
    const events = ['keyboardWillHide', 'keyboardDidHide'] as const;
    const listeners = events.map((event) => Keyboard.addListener(event, leave));
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return Math.max(height - top, 0);
}

/**
 * The same for a keyboard that a web page has opened, otherwise 0. The app can't close that keyboard as it does for its own
 * fields, and `KeyboardAvoidingView` only reacts to keyboards that open later.
 */
export function useForeignKeyboard() {
  const [isForeign] = useState(() => !TextInput.State.currentlyFocusedInput());
  const covered = useOpenKeyboard();
  return isForeign ? covered : 0;
}
