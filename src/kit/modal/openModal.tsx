import { Keyboard } from 'react-native';
import { showOverlay } from '#/kit/overlay/overlays';
import { type FrameProps, ModalFrame } from './ModalFrame';

/** A modal that no screen has to hold, for questions from any code. `close` returns whether it was still open. */
export function openModal({ onClose, ...frame }: FrameProps) {
  Keyboard.dismiss(); // the page's last field may still have it up
  let isOpen = true;
  const draw = () => <ModalFrame {...frame} isOpen={isOpen} onClose={onClose} onClosed={() => overlay.remove()} />;
  const overlay = showOverlay(draw(), { modal: true, onBack: onClose });
  return {
    close() {
      const wasOpen = isOpen;
      isOpen = false;
      overlay.update({ node: draw() });
      return wasOpen;
    },
  };
}
