import { useEffect, useState } from 'react';
import { Modal } from '#/kit';
import { discoverStorage } from '#/store/discoverStorage';
import { HomePopup } from './HomePopup';
import { useIsReadBack } from './useIsReadBack';

/** Offers parents the feed's topics to subscribe to, once. */
export function FirstVisit() {
  const { isFirstRender, setFirstRender } = discoverStorage();
  const isFirst = useIsReadBack() && isFirstRender;
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    if (!isFirst) return;
    setIsOpen(true);
    setFirstRender(false);
  }, [isFirst, setFirstRender]);
  return (
    <Modal visible={isOpen} position="bottom">
      <HomePopup onClose={() => setIsOpen(false)} />
    </Modal>
  );
}
