import { overlaysOf } from './overlay/overlays';
import { currentRoot } from './overlay/rootViews';
import { ToastView, type ToastViewProps } from './ToastView';
import { toastSlot } from './toastSlot';

const slot = toastSlot();
/** The kind of the current toast; undefined for a message. */
let kind: 'status' | 'loading' | undefined;
/** The first message that came during the loading toast, such as the error of its request. It is shown afterwards. */
let pendingMessage: ToastViewProps | undefined;
let pendingTimer: ReturnType<typeof setTimeout> | undefined;

/** Short messages, callable from anywhere. While one shows, a new one is ignored, unless `hide` is called first. */
export const toast = {
  middle: (text: string, ms = 1500) => showMessage({ text, ms }),
  top: (text: string, ms = 1500) => showMessage({ text, ms, position: 'top' }),
  bottom: (text: string, ms = 1500) => showMessage({ text, ms, position: 'bottom' }),
  /** Shows what runs in the background, such as an upload. A message or a dialog replaces it, or keeps it from showing. */
  status(text: string, ms = 3000) {
    if (slot.isTaken() || overlaysOf(currentRoot()).some(({ modal, isHidden }) => modal && !isHidden)) return;
    kind = 'status';
    slot.show(<ToastView text={text} ms={ms} />, { ms });
  },
  /** Hides the status, but not a message that was shown since. */
  endStatus() {
    if (kind !== 'status') return;
    slot.hide();
    kind = undefined;
  },
  /** Blocks all touches until it is hidden. Replaces the current message. */
  loading(text = '加载中...') {
    kind = 'loading';
    slot.show(<ToastView text={text} isLoading />, { modal: true });
  },
  /** Hides the loading toast, but not a message that was shown since. */
  endLoading() {
    if (kind === 'loading') toast.hide();
  },
  hide() {
    slot.hide();
    kind = undefined;
    clearTimeout(pendingTimer);
    const message = pendingMessage;
    pendingMessage = undefined;
    // Shown a moment later: the caller may show a better message right after `hide`.
    if (message) pendingTimer = setTimeout(() => showMessage(message));
  },
};

function showMessage(message: ToastViewProps) {
  if (kind === 'loading') {
    pendingMessage ??= message;
    return;
  }
  toast.endStatus();
  if (!slot.isTaken()) slot.show(<ToastView {...message} />, { ms: message.ms });
}
