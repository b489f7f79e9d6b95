import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Modal } from '#/kit/modal/Modal';
import { useScreen } from '#/kit/overlay/useScreen';
import { useHandler } from '#/kit/useHandler';
import { mountSheet, type SheetHandle } from './sheets';

type Props = {
  children: ReactNode;
  /** Opens and closes this sheet, whatever other sheets have its id. */
  ref?: Ref<SheetHandle>;
  /** For `sheets`, which reaches it from other code. */
  id?: string;
  /** A tap beside it, the back key and a drag down close it. */
  isDismissible?: boolean;
  /** The screen behind a sheet that isn't modal stays bright and usable. */
  isModal?: boolean;
  /** Creates the content anew at each opening. Without it, what the content holds survives closing. */
  startsAnew?: boolean;
  backdropColor?: string;
  onClose?: () => void;
};

/** A panel that a screen holds ready and slides up from the bottom. */
export function Sheet({ children, ref, id, isDismissible = true, startsAnew = false, onClose, ...look }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const { isFocused } = useScreen();
  const isInView = useHandler(() => isFocused);
  const close = useHandler(() => {
    setIsOpen(false);
    if (isOpen) onClose?.();
  });

  const [handle] = useState<SheetHandle>(() => ({ show: () => setIsOpen(true), close }));
  useImperativeHandle(ref, () => handle, [handle]);
  useEffect(() => {
    if (id) return mountSheet({ ...handle, id, isInView });
  }, [handle, id, isInView]);

  return (
    <Modal
      {...look}
      visible={isOpen}
      position="bottom"
      keepsContent={!startsAnew}
      onClose={isDismissible ? handle.close : undefined}
    >
      {children}
    </Modal>
  );
}
