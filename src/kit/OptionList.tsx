import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { px } from '#/theme';
import { CheckMark } from './CheckMark';
import { useFieldLabel } from './FieldLabel';
import { Pressable } from './Pressable';
import { Text } from './Text';

export type Options<Value> = {
  options: readonly { label: string; value: Value }[];
  /** Puts as many options on a line as fit. Otherwise each has a row of its own. */
  isInline?: boolean;
  style?: StyleProp<ViewStyle>;
  'aria-label'?: string;
};

type Props<Value> = Options<Value> & {
  role: 'radio' | 'checkbox';
  isChosen: (value: Value) => boolean;
  onPress: (value: Value) => void;
};

/** What `RadioList` and `CheckList` have in common. */
export function OptionList<Value extends string | number>({ options, isInline, style, ...props }: Props<Value>) {
  const { role, isChosen, onPress } = props;
  const label = useFieldLabel();
  return (
    <View
      role={role === 'radio' ? 'radiogroup' : 'group'}
      aria-label={props['aria-label'] ?? label}
      style={[isInline && styles.inline, style]}
    >
      {options.map((option) => (
        <Pressable
          key={option.value}
          role={role}
          aria-label={option.label}
          aria-checked={isChosen(option.value)}
          onPress={() => onPress(option.value)}
          style={styles.option}
        >
          <CheckMark isChecked={isChosen(option.value)} shape={role === 'radio' ? 'circle' : 'square'} size={px(20)} />
          <Text variant="p1" flexShrink={1}>
            {option.label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  inline: { flexDirection: 'row', flexWrap: 'wrap', columnGap: px(20) },
  option: { flexDirection: 'row', alignItems: 'center', gap: px(8), minHeight: 44 },
});
