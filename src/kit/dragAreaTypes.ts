import type { ViewProps } from 'react-native';

export type DragAreaProps = ViewProps & {
  isEnabled: boolean;
  /** Hears every step of the finger from its first touch on, as the distance from the left edge. */
  onDrag: (x: number) => void;
  /** Hears where the finger has let go. */
  onDrop: (x: number) => void;
};
