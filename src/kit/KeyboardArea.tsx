import { type ComponentRef, type ReactNode, useContext, useRef, useState } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { settings } from '#/settings';
import { FootStrip } from './ScrollView';
import { useKeyboardIsOpen } from './useKeyboardIsOpen';

/**
 * Ends above Android's keyboard. On an iPhone the scroll views in it make room by themselves: a list with fields does so with
 * `automaticallyAdjustKeyboardInsets`. One in another would make room twice, if only for a moment.
 */
export function KeyboardArea({ children }: { children: ReactNode }) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const [top, setTop] = useState(0);
  // What scrolls must not go on behind the keyboard: the field would count as seen there.
  const strip = useContext(FootStrip);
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
        <FootStrip value={endsAtKeyboard ? 0 : strip}>{children}</FootStrip>
      </KeyboardAvoidingView>
    </View>
  );
}
