/*
 * Once storage has loaded, opens the popup if the stored flag is still set, and clears the flag in
 * the same step.
 */
import { useEffect, useState } from 'react';
import { Modal } from '#/kit';
import { discoverStorage } from '#/store/discoverStorage';
import { HomePopup } from './HomePopup';
import { useIsStorageLoaded } from './useIsStorageLoaded';

/** Offers parents the feed's topics to subscribe to, once. */
export function FirstVisit() {
  const { isFirstRender, setFirstRender } = discoverStorage();
  const isFirst = useIsStorageLoaded() && isFirstRender;
  // Separate from `isFirst`, which turns false as soon as the flag is cleared and would close the
  // popup at once.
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
