import { Keyboard } from 'react-native';
import { ToastView } from '#/kit/ToastView';
import { overlaysOf, showOverlay } from './overlays';

/** `text` is shown after this time, in ms. */
const TEXT_DELAY = 1000;
/** In ms, longer than any request: a task that never ends must not block the user forever. */
const MAX_DURATION = 35_000;

/**
 * Blocks touches, the keyboard and the back key in a root view until the returned function is called. The cover is invisible at
 * first. `text` is shown after a second, or when the user presses the back key.
 */
export function coverRoot(root: symbol | undefined, text?: string) {
  Keyboard.dismiss();
  const showText = () => {
    if (!text) return;
    // A dialog below that waits for the same request shows its own spinner.
    const windows = overlaysOf(root).filter(({ modal, isHidden }) => modal && !isHidden);
    if (windows.length < 2) cover.update({ node: <ToastView text={text} isLoading /> });
  };
  const cover = showOverlay(null, { root, modal: true, onBack: showText });
  const timers = [setTimeout(showText, TEXT_DELAY), setTimeout(cover.remove, MAX_DURATION)];
  return () => {
    for (const timer of timers) clearTimeout(timer);
    cover.remove();
  };
}
