import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { Overlay } from '#/kit/overlay/Overlay';
import { type FrameProps, ModalFrame } from './ModalFrame';

type Props = FrameProps & {
  visible: boolean;
  isModal?: boolean;
  /** Closing hides the content with all that it holds; without this, each opening starts with a new one. */
  keepsContent?: boolean;
};

/**
 * A window over the screen that it is placed in. It shows while `visible` is true and never closes by itself: `onClose`
 * hears the back key, and what the frame says.
 */
export function Modal({ visible, isModal = true, keepsContent = false, children, ...frame }: Props) {
  const [state, setState] = useState<'absent' | 'shown' | 'kept'>('absent');
  // While it closes, it still shows what it showed: its owner may have nothing to draw any more.
  const [content, setContent] = useState(children);
  if (visible && state !== 'shown') setState('shown');
  if (visible && content !== children) setContent(children);

  // The page's last field may still have it up. Its own fields aren't there yet.
  useLayoutEffect(() => {
    if (visible && isModal) Keyboard.dismiss();
  }, [visible, isModal]);

  if (state === 'absent') return null;
  return (
    <Overlay isModal={isModal} isHidden={state === 'kept'} onBack={frame.onClose}>
      <ModalFrame
        {...frame}
        isModal={isModal}
        isOpen={visible}
        onClosed={() => setState(keepsContent ? 'kept' : 'absent')}
      >
        {content}
      </ModalFrame>
    </Overlay>
  );
}
