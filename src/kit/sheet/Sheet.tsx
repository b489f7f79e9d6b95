import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Modal } from '#/kit/modal/Modal';
import { useScreen } from '#/kit/overlay/useScreen';
import { useStableCallback } from '#/kit/useStableCallback';
import { mountSheet, type SheetHandle } from './sheets';

type Props = {
  children: ReactNode;
  /** Opens and closes this sheet, even if other sheets have the same id. */
  ref?: Ref<SheetHandle>;
  /** Lets other code open the sheet, by `sheets`. */
  id?: string;
  /** A tap beside it, the back key and a drag down close it. */
  isDismissible?: boolean;
  /** Mounts the content again at each opening. Otherwise the content keeps its state when the sheet closes. */
  resetsOnOpen?: boolean;
  backdropColor?: string;
  onClose?: () => void;
};

/** A panel that slides up from the bottom. The screen renders it closed, and opens it by `ref` or `id`. */
export function Sheet({ children, ref, id, isDismissible = true, resetsOnOpen = false, onClose, ...look }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const { isFocused } = useScreen();
  const isInView = useStableCallback(() => isFocused);
  const close = useStableCallback(() => {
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
      keepsContent={!resetsOnOpen}
      onClose={isDismissible ? handle.close : undefined}
    >
      {children}
    </Modal>
  );
}
