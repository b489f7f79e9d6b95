import { overlaysOf } from './overlay/overlays';
import { currentRoot } from './overlay/rootViews';
import { ToastView, type ToastViewProps } from './ToastView';
import { toastSlot } from './toastSlot';

const slot = toastSlot();
/** What shows, unless it is a message. */
let kind: 'status' | 'loading' | undefined;
/** What was said first under the loading toast, such as the failure of the very request that it waits for. */
let missed: ToastViewProps | undefined;
let sayingMissed: ReturnType<typeof setTimeout> | undefined;

/**
 * Short messages, callable from anywhere. All kinds share one place: while one shows, a new one is ignored, and `hide`
 * frees the place at once.
 */
export const toast = {
  middle: (text: string, ms = 1500) => say({ text, ms }),
  top: (text: string, ms = 1500) => say({ text, ms, position: 'top' }),
  bottom: (text: string, ms = 1500) => say({ text, ms, position: 'bottom' }),
  /** What goes on meanwhile, such as an upload: any message and any dialog takes its place, or keeps it away. */
  status(text: string, ms = 3000) {
    if (slot.isTaken() || overlaysOf(currentRoot()).some(({ modal, isHidden }) => modal && !isHidden)) return;
    kind = 'status';
    slot.show(<ToastView text={text} ms={ms} />, { ms });
  },
  /** Takes away the status, and nothing that was said since. */
  endStatus() {
    if (kind !== 'status') return;
    slot.hide();
    kind = undefined;
  },
  /** Takes every touch until it ends, and the place of a message that shows. */
  loading(text = '加载中...') {
    kind = 'loading';
    slot.show(<ToastView text={text} isLoading />, { modal: true });
  },
  /** Takes away the loading toast, and nothing that was said since. */
  endLoading() {
    if (kind === 'loading') toast.hide();
  },
  hide() {
    slot.hide();
    kind = undefined;
    clearTimeout(sayingMissed);
    const message = missed;
    missed = undefined;
    // Whoever waited may have better words for it, and says them now.
    if (message) sayingMissed = setTimeout(() => say(message));
  },
};

function say(message: ToastViewProps) {
  if (kind === 'loading') {
    missed ??= message;
    return;
  }
  toast.endStatus();
  if (!slot.isTaken()) slot.show(<ToastView {...message} />, { ms: message.ms });
}
