import type { ReactNode } from 'react';
import { type OverlayHandle, showOverlay } from './overlay/overlays';

/** A place for one message at a time, above everything else. */
export function toastSlot() {
  let shown: OverlayHandle | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const hide = () => {
    clearTimeout(timer);
    shown?.remove();
    shown = undefined;
  };
  return {
    isTaken: () => shown !== undefined,
    /** Without `ms` it shows until it is hidden. With `modal` it blocks all touches. */
    show(node: ReactNode, { ms, modal }: { ms?: number; modal?: boolean }) {
      hide();
      shown = showOverlay(node, { layer: 'toast', modal });
      if (ms !== undefined) timer = setTimeout(hide, ms);
    },
    hide,
  };
}
