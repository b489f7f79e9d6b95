import { Keyboard } from 'react-native';
import { ToastView } from '#/kit/ToastView';
import { overlaysOf, showOverlay } from './overlays';

/** After this long, in ms, who waits is told why. */
const PATIENCE = 1000;
/** Longer than any request: what never ends must not keep the user for ever. */
const LONGEST = 35_000;

/**
 * Keeps every touch, the keyboard and the back key from a root view until the returned function is called. Nothing of it
 * is seen at first; `text` tells those who have to wait, or who want to go back. Without one nobody is told anything.
 */
export function coverRoot(root: symbol | undefined, text?: string) {
  Keyboard.dismiss();
  const explain = () => {
    if (!text) return;
    // A dialog below that waits for the same answer shows it by itself.
    const windows = overlaysOf(root).filter(({ modal, isHidden }) => modal && !isHidden);
    if (windows.length < 2) cover.update({ node: <ToastView text={text} isLoading /> });
  };
  const cover = showOverlay(null, { root, modal: true, onBack: explain });
  const timers = [setTimeout(explain, PATIENCE), setTimeout(cover.remove, LONGEST)];
  return () => {
    for (const timer of timers) clearTimeout(timer);
    cover.remove();
  };
}
