import { deviceWidth } from '../theme';
import { ToastBox } from './ToastBox';
import { ToastPlace, type ToastPosition } from './ToastPlace';

export type ToastViewProps = {
  text: string;
  position?: ToastPosition;
  /** How long it shows; without it, until it is removed. */
  ms?: number;
  isLoading?: boolean;
};

export function ToastView({ text, position = 'middle', ms, isLoading }: ToastViewProps) {
  return (
    <ToastPlace position={position} ms={ms} announcement={text}>
      <ToastBox text={text} maxWidth={deviceWidth * 0.75} isLoading={isLoading} />
    </ToastPlace>
  );
}
