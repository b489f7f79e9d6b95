import { type Ref, useImperativeHandle } from 'react';
import type { ScrollViewInstance, ScrollViewProps } from 'react-native';
import { KeyboardArea } from './KeyboardArea';
import { RefusedFields, useRefusedFields } from './refusedFields';
import { ScrollView } from './ScrollView';

/**
 * A page with fields: the one being typed in stays in sight above the keyboard, and buttons act while that is open.
 * An iPhone's scroll view makes room by itself; Android's scrolls to the field when it gets smaller. Sheets and dialogs
 * keep clear of the keyboard as a whole: a plain `ScrollView` serves in them. A refused form scrolls to its first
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
