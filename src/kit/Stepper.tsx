import { useState } from 'react';
import { View } from 'react-native';
import { px, themeColors } from '#/theme';
import { useFieldLabel } from './FieldLabel';
import { Icon, type IconName } from './Icon';
import { Pressable } from './Pressable';
import { TextInput } from './TextInput';

type Props = {
  /** Left out until a number has been chosen. */
  value: number | undefined;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
};

/** A whole number, typed or changed by one. */
export function Stepper({ value, onChange, min = 0, max = 9999 }: Props) {
  const label = useFieldLabel();
  // What is being typed: "1" on the way to 12 may lie below the least.
  const [typed, setTyped] = useState<string>();
  const set = (next: number) => onChange(Math.min(Math.max(next, min), max));

  const type = (text: string) => {
    const digits = text.replace(/\D/g, '');
    setTyped(digits);
    if (digits) set(Number(digits));
  };
  // On a phone the field keeps the focus while a button is tapped.
  const step = (next: number) => {
    setTyped(undefined);
    set(next);
  };
  return (
    <View role="group" aria-label={label} style={{ flexDirection: 'row', alignItems: 'center' }}>
      <StepButton icon="minus" name="减少" disabled={value === min} onPress={() => step((value ?? min + 1) - 1)} />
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
      <StepButton icon="plus" name="增加" disabled={value === max} onPress={() => step((value ?? min) + 1)} />
    </View>
  );
}

type ButtonProps = { icon: IconName; name: string; disabled: boolean; onPress: () => void };

function StepButton({ icon, name, disabled, onPress }: ButtonProps) {
  const side = px(28);
  return (
    <Pressable
      aria-label={name}
      disabled={disabled}
      hitSlop={(44 - side) / 2}
      onPress={onPress}
      style={{
        width: side,
        height: side,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: px(6),
        backgroundColor: themeColors.gray50,
      }}
    >
      <Icon name={icon} size={px(16)} color={disabled ? themeColors.gray200 : themeColors.gray500} />
    </Pressable>
  );
}
