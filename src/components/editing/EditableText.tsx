import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Text, TextArea, TextInput } from '#/kit';
import { hairlineWidth, themeColors } from '#/theme';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  isEditing: boolean;
  /** The name of the field, for screen readers. */
  'aria-label'?: string;
  maxLength?: number;
  multiline?: boolean;
  style?: StyleProp<TextStyle>;
  /** The layout of the text or the input, beside others in a line. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** A text that turns into an input while its owner changes it. */
export function EditableText({ value, isEditing, multiline = false, style, containerStyle, ...input }: Props) {
  if (!isEditing)
    return (
      <Text variant="p1" color="gray400" style={[containerStyle, style]}>
        {value}
      </Text>
    );
  const Input = multiline ? TextArea : TextInput;
  return (
    <Input
      {...input}
      {...(multiline && { rows: 1 })}
      boxed
      value={value}
      style={[styles.box, containerStyle]}
      textStyle={style}
    />
  );
}

const styles = StyleSheet.create({ box: { borderWidth: hairlineWidth, borderColor: themeColors.gray200 } });
