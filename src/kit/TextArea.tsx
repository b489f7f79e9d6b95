import type { TextStyle } from 'react-native';
import { px } from '../theme';
import { TextInput, type TextInputProps } from './TextInput';

type Props = TextInputProps & {
  /** How many lines it has room for while it is empty; it grows with its text. */
  rows?: number;
};

export function TextArea({ rows = 4, textStyle, ...props }: Props) {
  return <TextInput {...props} multiline textStyle={[growing, { minHeight: px(22) * (rows + 1) }, textStyle]} />;
}

/** Phones let a field grow by themselves, a browser has to be told. */
const growing = { fieldSizing: 'content' } as TextStyle;
