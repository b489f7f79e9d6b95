import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { px } from '#/theme';
import { FormItem } from './FormItem';
import { TextArea } from './TextArea';
import { TextInput, type TextInputProps } from './TextInput';

type Props = Pick<ComponentProps<typeof FormItem>, 'title' | 'isRequired' | 'problem' | 'left' | 'isDisabled'> &
  Omit<TextInputProps, 'textAlign' | 'style'> & {
    /** Shows a text that is longer than the line on the next ones. */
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
        onChangeText={(text) => input.onChangeText?.(text.replaceAll('\n', ''))} // a pasted text may have some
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
  // The counter stands beside it, as it does beside a line.
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  text: { flex: 1, minWidth: 0 },
});
