import { type ReactNode, type RefObject, useState } from 'react';
import { View } from 'react-native';
import { Sheet, type SheetHandle, SheetHeader, TextArea, TextInput, toast } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** Opens and closes the sheet. */
  sheet: RefObject<SheetHandle | null>;
  /** The text in the field each time the sheet opens. */
  text: string;
  maxLength?: number;
  /** A field of four lines. */
  isLong?: boolean;
  /** Called with the typed text, unless it is blank. */
  onConfirm: (text: string) => void;
  /** Rendered above the field. `typed` is undefined until the user types something. */
  children?: (typed?: string) => ReactNode;
};

/** A bottom sheet that edits one text of a page. Once the text has changed, only "取消" discards it, not a tap outside. */
export function TextSheet({ sheet, text, maxLength, isLong, onConfirm, children }: Props) {
  const [typed, setTyped] = useState<string>();
  const value = typed ?? text;
  const close = () => sheet.current?.close();
  const confirm = () => {
    if (!value.trim()) return toast.middle('内容不能为空');
    close();
    onConfirm(value);
  };
  const field = { value, onChangeText: setTyped, maxLength, placeholder: '请输入', autoFocus: true };
  return (
    <Sheet ref={sheet} resetsOnOpen isDismissible={value === text} onClose={() => setTyped(undefined)}>
      <SheetHeader onCancel={close} onConfirm={confirm} />
      <View style={{ flexShrink: 1, gap: px(8), paddingHorizontal: px(16), paddingBottom: px(24) }}>
        {children?.(typed)}
        {isLong ? <TextArea {...field} rows={4} counter boxed /> : <TextInput {...field} counter boxed />}
      </View>
    </Sheet>
  );
}
