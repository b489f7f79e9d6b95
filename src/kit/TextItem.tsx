import type { ComponentProps } from 'react';
import { FormItem } from './FormItem';
import { TextInput, type TextInputProps } from './TextInput';

type Props = Pick<ComponentProps<typeof FormItem>, 'title' | 'isRequired' | 'problem' | 'left' | 'isDisabled'> &
  Omit<TextInputProps, 'textAlign'>;

/** The field of a form that takes a line of text. */
export const TextItem = ({ title, isRequired, problem, left, isDisabled, ...input }: Props) => (
  <FormItem title={title} isRequired={isRequired} problem={problem} left={left} isDisabled={isDisabled}>
    <TextInput {...input} textAlign="right" />
  </FormItem>
);
