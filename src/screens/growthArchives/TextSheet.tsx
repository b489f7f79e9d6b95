import { type ReactNode, type RefObject, useState } from 'react';
import { View } from 'react-native';
import { Sheet, type SheetHandle, SheetHeader, TextArea, TextInput, toast } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** Opens and closes it. */
  sheet: RefObject<SheetHandle | null>;
  /** What the field begins with at each opening. */
  text: string;
  maxLength?: number;
  /** A field of four lines. */
  isLong?: boolean;
  /** Gets the text as it was typed, unless it is blank. */
  onConfirm: (text: string) => void;
  /** Stands above the field; gets what has been typed there. */
  children?: (typed?: string) => ReactNode;
};

/** Changes one text of a page, from below. Once something is typed, only "取消" gives it up: no tap beside it does. */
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
    <Sheet ref={sheet} startsAnew isDismissible={value === text} onClose={() => setTyped(undefined)}>
      <SheetHeader onCancel={close} onConfirm={confirm} />
      <View style={{ flexShrink: 1, gap: px(8), paddingHorizontal: px(16), paddingBottom: px(24) }}>
        {children?.(typed)}
        {isLong ? <TextArea {...field} rows={4} counter boxed /> : <TextInput {...field} counter boxed />}
      </View>
    </Sheet>
  );
}
