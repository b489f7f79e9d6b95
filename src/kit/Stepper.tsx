import { useState } from 'react';
import { View } from 'react-native';
import { px } from '#/theme';
import { useFieldLabel } from './FieldLabel';
import { StepButton } from './StepButton';
import { TextInput } from './TextInput';

type Props = {
  /** Undefined until a number has been chosen. */
  value: number | undefined;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
};

/** A whole number, typed or changed by one. */
export function Stepper({ value, onChange, min = 0, max = 9999 }: Props) {
  const label = useFieldLabel();
  // The text during typing: "1" on the way to "12" may be less than `min`.
  const [typed, setTyped] = useState<string>();
  const set = (next: number) => onChange(Math.min(Math.max(next, min), max));

  const type = (text: string) => {
    const digits = text.replace(/\D/g, '');
    setTyped(digits);
    if (digits) set(Number(digits));
  };
  // On a phone the field keeps the focus while a button is tapped, so `onBlur` doesn't reset `typed`.
  const step = (next: number) => {
    setTyped(undefined);
    set(next);
  };
  return (
    <View role="group" aria-label={label} style={{ flexDirection: 'row', alignItems: 'center' }}>
      <StepButton step="minus" disabled={value === min} onPress={() => step((value ?? min + 1) - 1)} />
      <TextInput
        value={typed ?? value?.toString() ?? ''}
        onChangeText={type}
        placeholder={String(min)}
        onBlur={() => setTyped(undefined)}
        keyboardType="number-pad"
        maxLength={String(max).length}
        textAlign="center"
        style={{ width: px(44) }}
      />
      <StepButton step="plus" disabled={value === max} onPress={() => step((value ?? min) + 1)} />
    </View>
  );
}
