import { type ComponentRef, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, type ScrollViewProps, View } from 'react-native';
import { settings } from '#/settings';

/**
 * A page with fields: the one being typed in stays in sight above the keyboard, and buttons act while that is open.
 * An iPhone's scroll view makes room by itself; Android's scrolls to the field when it gets smaller. Sheets and dialogs
 * keep clear of the keyboard as a whole: a plain `ScrollView` serves in them.
 */
export function KeyboardScrollView(props: ScrollViewProps) {
  const page = useRef<ComponentRef<typeof View>>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={page}
      onLayout={() => page.current?.measure((_x, _y, _width, _height, _pageX, pageY) => setTop(pageY))}
      style={{ flex: 1 }}
    >
      <KeyboardAvoidingView
        behavior="padding"
        enabled={settings.os === 'android'}
        keyboardVerticalOffset={top}
        style={{ flex: 1 }}
      >
        <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
      </KeyboardAvoidingView>
    </View>
  );
}
