import { useEffect, useState } from 'react';
import { Keyboard, TextInput } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

/**
 * What of the window's foot lies under a keyboard that a web page has opened. The app can't put that one away as it does with
 * that of its own fields, and `KeyboardAvoidingView` hears only of keyboards that open later.
 */
export function useForeignKeyboard() {
  const { height } = useSafeAreaFrame();
  const [top, setTop] = useState(
    () => (TextInput.State.currentlyFocusedInput() ? 0 : Keyboard.metrics()?.screenY) || 0,
  );
  useEffect(() => {
    const leave = () => setTop(0);
    const listeners = (['keyboardWillHide', 'keyboardDidHide'] as const).map((event) =>
      Keyboard.addListener(event, leave),
    );
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return top > 0 ? Math.max(height - top, 0) : 0;
}
