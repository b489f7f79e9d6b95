import type { GestureWidgetsProps } from './types';
import * as widgets from './widgets';

/** Passes the widgets that use gestures to `children`. On a phone they don't have to be loaded first. */
export function GestureWidgets({ children }: GestureWidgetsProps) {
  return children(widgets);
}
