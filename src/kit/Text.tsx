import { createText } from '@shopify/restyle';
import type { ComponentProps } from 'react';
import type { Theme } from '../theme';

/** A text whose variant and colour are named by the theme. */
export const Text = createText<Theme>();
export type TextProps = ComponentProps<typeof Text>;
