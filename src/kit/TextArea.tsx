import type { TextStyle } from 'react-native';
import { px } from '#/theme';
import { TextInput, type TextInputProps } from './TextInput';

type Props = TextInputProps & {
  /** How many lines it has room for while it is empty; it grows with its text. */
  rows?: number;
};

export function TextArea({ rows = 4, style, textStyle, ...props }: Props) {
  const minHeight = px(22) * rows + 2 * px(11); // the lines, and the space above and below them
  return (
    <TextInput
      {...props}
      multiline
      style={[shrinkable, style]}
      textStyle={[shrinkable, autoGrowing, { minHeight }, textStyle]}
    />
  );
}

/** In a sheet above the keyboard a long text may not fit: the field shrinks and scrolls, so that its end stays visible. */
const shrinkable = { flexShrink: 1 };
/** Workaround: a field of react-native-web doesn't grow with its text. Remove it when it does, as on phones. */
const autoGrowing = { fieldSizing: 'content' } as TextStyle;
