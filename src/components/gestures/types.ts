import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type * as widgets from './widgets';

export type GestureWidgetsProps = {
  children: (all: typeof widgets) => ReactNode;
  /** The style of the spinner, or of the error, that a browser shows until the widgets are loaded; centred by default. */
  placeStyle?: StyleProp<ViewStyle>;
};
