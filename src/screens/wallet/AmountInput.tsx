import { TextInput, type TextInputProps } from '#/kit';
import { typedAmount } from './amount';

type Props = Pick<TextInputProps, 'placeholder' | 'textAlign' | 'textStyle' | 'style'> & {
  'aria-label': string;
  value: string;
  onChange: (amount: string) => void;
  /** How many digits can be typed before the decimal point. */
  digits: number;
};

/** An input for an amount in yuan. */
export const AmountInput = ({ digits, onChange, ...input }: Props) => (
  <TextInput {...input} keyboardType="decimal-pad" onChangeText={(text) => onChange(typedAmount(text, digits))} />
);
