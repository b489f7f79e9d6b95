import { TextInput, type TextInputProps } from '#/kit';
import { typedAmount } from './amount';

type Props = Pick<TextInputProps, 'placeholder' | 'textAlign' | 'textStyle' | 'style'> & {
  'aria-label': string;
  value: string;
  onChange: (amount: string) => void;
  /** The most that can stand before the point. */
  digits: number;
};

/** Takes an amount in yuan. */
export const AmountInput = ({ digits, onChange, ...input }: Props) => (
  <TextInput {...input} keyboardType="decimal-pad" onChangeText={(text) => onChange(typedAmount(text, digits))} />
);
