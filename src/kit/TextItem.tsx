import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { px } from '#/theme';
import { FormItem } from './FormItem';
import { TextArea } from './TextArea';
import { TextInput, type TextInputProps } from './TextInput';

type Props = Pick<ComponentProps<typeof FormItem>, 'title' | 'isRequired' | 'problem' | 'left' | 'isDisabled'> &
  Omit<TextInputProps, 'textAlign' | 'style'> & {
    /** Wraps a long text onto more lines. */
    isWrapped?: boolean;
  };

/** The field of a form that takes a line of text. */
export const TextItem = ({ title, isRequired, problem, left, isDisabled, isWrapped, ...input }: Props) => (
  <FormItem title={title} isRequired={isRequired} problem={problem} left={left} isDisabled={isDisabled}>
    {isWrapped ? (
      <TextArea
        {...input}
        rows={1}
        submitBehavior="blurAndSubmit"
        onChangeText={(text) => input.onChangeText?.(text.replaceAll('\n', ''))} // pasted text may contain line breaks
        textAlign="right"
        style={styles.row}
        textStyle={[styles.text, input.textStyle]}
      />
    ) : (
      <TextInput {...input} textAlign="right" />
    )}
  </FormItem>
);

const styles = StyleSheet.create({
  // The counter is beside the text, as with a single line.
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  text: { flex: 1, minWidth: 0 },
});
