import type { ViewProps } from 'react-native';

export type DragAreaProps = ViewProps & {
  isEnabled: boolean;
  /** Called at each move of the finger, from the first touch on, with the distance from the left edge. */
  onDrag: (x: number) => void;
  /** Called when the finger lets go, with the distance from the left edge. */
  onDrop: (x: number) => void;
};
