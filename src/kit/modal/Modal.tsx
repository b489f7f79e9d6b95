import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { Overlay } from '#/kit/overlay/Overlay';
import { type FrameProps, ModalFrame } from './ModalFrame';

type Props = FrameProps & {
  visible: boolean;
  /** Keeps the content and its state when the modal closes. Otherwise the content is mounted again at each opening. */
  keepsContent?: boolean;
};

/**
 * A window above the screen that renders it. It shows while `visible` is true and never closes by itself: `onClose` is called
 * for the back key, a tap beside the content and a drag down.
 */
export function Modal({ visible, keepsContent = false, children, ...frame }: Props) {
  const [state, setState] = useState<'absent' | 'shown' | 'kept'>('absent');
  // Keeps the last content during the closing animation, when the parent may have nothing to render any more.
  const [content, setContent] = useState(children);
  if (visible && state !== 'shown') setState('shown');
  if (visible && content !== children) setContent(children);

  // The keyboard may still be open for a field of the page. The modal's own fields aren't mounted yet.
  useLayoutEffect(() => {
    if (visible) Keyboard.dismiss();
  }, [visible]);

  if (state === 'absent') return null;
  return (
    <Overlay isHidden={state === 'kept'} onBack={frame.onClose}>
      <ModalFrame {...frame} isOpen={visible} onClosed={() => setState(keepsContent ? 'kept' : 'absent')}>
        {content}
      </ModalFrame>
    </Overlay>
  );
}
