import { type Ref, useImperativeHandle } from 'react';
import type { ScrollViewInstance, ScrollViewProps } from 'react-native';
import { KeyboardArea } from './KeyboardArea';
import { RefusedFields, useRefusedFields } from './refusedFields';
import { ScrollView } from './ScrollView';

/**
 * A page with fields: the focused field stays visible above the keyboard, and buttons work while the keyboard is open. An
 * iPhone's scroll view makes room by itself; Android's scrolls to the field when it gets smaller. Sheets and dialogs move above
 * the keyboard as a whole, so a plain `ScrollView` is enough in them. When a form is refused, the page scrolls to the first
 * `FormItem` with a problem.
 */
export function KeyboardScrollView({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const { page, fields } = useRefusedFields();
  useImperativeHandle(ref, () => page.current as ScrollViewInstance);
  return (
    <KeyboardArea>
      <RefusedFields value={fields}>
        <ScrollView ref={page} automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
      </RefusedFields>
    </KeyboardArea>
  );
}
