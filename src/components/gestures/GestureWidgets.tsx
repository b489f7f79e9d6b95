import type { GestureWidgetsProps } from './types';
import * as widgets from './widgets';

/** Draws with the widgets that know gestures. A phone has them at hand. */
export function GestureWidgets({ children }: GestureWidgetsProps) {
  return children(widgets);
}
