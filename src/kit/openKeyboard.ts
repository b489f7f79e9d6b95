import { useEffect, useState } from 'react';
import { Keyboard, TextInput } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

/** What of the window's foot lies under a keyboard that is open already when the component comes, until it goes. */
export function useOpenKeyboard() {
  const { height } = useSafeAreaFrame();
  const [top, setTop] = useState(() => Keyboard.metrics()?.screenY || height); // an iPhone may say 0 for one that is gone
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
 * What lies under a keyboard that a web page has opened. The app can't put that one away as it does with that of its own fields,
 * and `KeyboardAvoidingView` hears only of keyboards that open later.
 */
export function useForeignKeyboard() {
  const [isForeign] = useState(() => !TextInput.State.currentlyFocusedInput());
  const covered = useOpenKeyboard();
  return isForeign ? covered : 0;
}
