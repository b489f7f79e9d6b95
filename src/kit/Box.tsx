import { createBox } from '@shopify/restyle';
import type { ComponentProps } from 'react';
import type { Theme } from '../theme';

/** A view whose spacing, colours and corners are named by the theme. */
export const Box = createBox<Theme>();
export type BoxProps = ComponentProps<typeof Box>;
