import { type ComponentRef, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, type ScrollViewInstance, type ScrollViewProps, View } from 'react-native';
import { settings } from '#/settings';
import { RefusedFields, useRefusedFields } from './refusedFields';

/**
 * A page with fields: the one being typed in stays in sight above the keyboard, and buttons act while that is open.
 * An iPhone's scroll view makes room by itself; Android's scrolls to the field when it gets smaller. Sheets and dialogs
 * keep clear of the keyboard as a whole: a plain `ScrollView` serves in them. A refused form scrolls to its first
 * `FormItem` with a problem.
 */
export function KeyboardScrollView({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const [top, setTop] = useState(0);
  const { page, fields } = useRefusedFields();
  useImperativeHandle(ref, () => page.current as ScrollViewInstance);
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
        <RefusedFields value={fields}>
          <ScrollView ref={page} automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
        </RefusedFields>
      </KeyboardAvoidingView>
    </View>
  );
}
