import { type ComponentRef, type ReactNode, useContext, useRef, useState } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { settings } from '#/settings';
import { BottomInset } from './ScrollView';
import { useKeyboardIsOpen } from './useKeyboardIsOpen';

/**
 * An area that ends above the keyboard on Android. On an iPhone the scroll views in it make room for the keyboard themselves; a
 * list with fields needs `automaticallyAdjustKeyboardInsets` for that. Don't put one area into another: for a moment both would
 * make room.
 */
export function KeyboardArea({ children }: { children: ReactNode }) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const [top, setTop] = useState(0);
  // Scroll views must not extend behind the keyboard: Android would treat a field there as visible.
  const bottomInset = useContext(BottomInset);
  const endsAtKeyboard = useKeyboardIsOpen() && settings.os === 'android';
  return (
    <View
      ref={area}
      onLayout={() => area.current?.measure((_x, _y, _width, _height, _pageX, pageY) => setTop(pageY))}
      style={{ flex: 1 }}
    >
      <KeyboardAvoidingView
        behavior="padding"
        enabled={settings.os === 'android'}
        keyboardVerticalOffset={top}
        style={{ flex: 1 }}
      >
        <BottomInset value={endsAtKeyboard ? 0 : bottomInset}>{children}</BottomInset>
      </KeyboardAvoidingView>
    </View>
  );
}
