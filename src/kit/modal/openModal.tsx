import { Keyboard } from 'react-native';
import { showOverlay } from '#/kit/overlay/overlays';
import { type FrameProps, ModalFrame } from './ModalFrame';

/** Opens a modal from any code, without a component that renders it. `close` returns whether it was still open. */
export function openModal({ onClose, ...frame }: FrameProps) {
  Keyboard.dismiss(); // it may still be open for a field of the page
  let isOpen = true;
  const render = () => <ModalFrame {...frame} isOpen={isOpen} onClose={onClose} onClosed={() => overlay.remove()} />;
  const overlay = showOverlay(render(), { modal: true, onBack: onClose });
  return {
    close() {
      const wasOpen = isOpen;
      isOpen = false;
      overlay.update({ node: render() });
      return wasOpen;
    },
  };
}
