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
  /** Stands above the field. */
  children?: ReactNode;
};

/** Changes one text of a page, from below. */
export const TextSheet = (props: Props) => (
  <Sheet ref={props.sheet} startsAnew>
    <Field {...props} />
  </Sheet>
);

function Field({ sheet, text, maxLength, isLong, onConfirm, children }: Props) {
  const [value, setValue] = useState(text);
  const close = () => sheet.current?.close();
  const confirm = () => {
    if (!value.trim()) return toast.middle('内容不能为空');
    close();
    onConfirm(value);
  };
  const field = { value, onChangeText: setValue, maxLength, placeholder: '请输入', autoFocus: true };
  return (
    <>
      <SheetHeader onCancel={close} onConfirm={confirm} />
      <View style={{ gap: px(8), paddingHorizontal: px(16), paddingBottom: px(24) }}>
        {children}
        {isLong ? <TextArea {...field} rows={4} counter boxed /> : <TextInput {...field} counter boxed />}
      </View>
    </>
  );
}
