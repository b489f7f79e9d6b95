import { ToastView, type ToastViewProps } from './ToastView';
import { toastSlot } from './toastSlot';

const slot = toastSlot();

/**
 * Short messages, callable from anywhere. All kinds share one place: while one shows, a new one is ignored, and `hide`
 * frees the place at once.
 */
export const toast = {
  middle: (text: string, ms = 1500) => show({ text, ms }),
  top: (text: string, ms = 1500) => show({ text, ms, position: 'top' }),
  bottom: (text: string, ms = 1500) => show({ text, ms, position: 'bottom' }),
  /** Takes every touch until it is hidden. */
  loading: (text = '加载中...') => show({ text, isLoading: true }),
  hide: slot.hide,
};

function show(message: ToastViewProps) {
  if (!slot.isTaken()) slot.show(<ToastView {...message} />, { ms: message.ms, modal: message.isLoading });
}
