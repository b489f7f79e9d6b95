import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StepButton, TextInput, toast } from '#/kit';
import { px } from '#/theme';

type Props = {
  /** A new value replaces the user's input. */
  value?: number;
  minValue?: number;
  maxValue?: number;
  /** Called after each change, even with a number that is too small: that is corrected when the user leaves the field. */
  onValueChange?: (value: number) => void;
};

/** How many pieces to buy. At the minimum it tells the user why it can't be less; the kit's `Stepper` only stops. */
export function InputNumber({ value = 1, minValue = 1, maxValue = 9999, onValueChange }: Props) {
  const [text, setText] = useState(String(value));
  const [lastValue, setLastValue] = useState(value);
  if (lastValue !== value) {
    setLastValue(value);
    if (Number(text) !== value) setText(String(value));
  }
  const count = Number(text);
  const tooFew = `商品数量不能小于${minValue}`;
  const change = (next: number) => {
    setText(String(next));
    onValueChange?.(next);
  };

  const handleText = (typed: string) => {
    const digits = typed.replace(/\D/g, '');
    setText(digits);
    onValueChange?.(Number(digits));
  };
  const handleBlur = () => {
    if (count >= minValue) return;
    change(minValue);
    toast.top(tooFew);
  };
  return (
    <View style={styles.line}>
      <StepButton
        step="minus"
        isFaint={count <= minValue}
        onPress={() => (count > minValue ? change(count - 1) : toast.middle(tooFew))}
      />
      <TextInput
        aria-label="数量"
        value={text}
        onChangeText={handleText}
        onBlur={handleBlur}
        keyboardType="number-pad"
        maxLength={4}
        textAlign="center"
        style={styles.field}
      />
      <StepButton
        step="plus"
        isFaint={count >= maxValue}
        onPress={() => count < maxValue && change(Math.max(count + 1, minValue))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  field: { width: px(52) },
});
