import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type * as widgets from './widgets';

export type GestureWidgetsProps = {
  children: (all: typeof widgets) => ReactNode;
  /** Where a browser says that it loads them, or that it can't; the middle when left out. */
  placeStyle?: StyleProp<ViewStyle>;
};
