import type { ComponentProps } from 'react';
import { FormItem, TextInput } from '#/kit';

type Props = Pick<ComponentProps<typeof FormItem>, 'title' | 'isRequired' | 'problem' | 'left'> &
  Pick<ComponentProps<typeof TextInput>, 'value' | 'onChangeText' | 'placeholder' | 'maxLength' | 'keyboardType'>;

/** A line of text in a form. */
export const TextItem = ({ title, isRequired, problem, left, ...input }: Props) => (
  <FormItem title={title} isRequired={isRequired} problem={problem} left={left}>
    <TextInput {...input} textAlign="right" />
  </FormItem>
);
