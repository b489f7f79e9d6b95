import { useEffect, useState } from 'react';
import { discoverStorage } from '#/store/discoverStorage';

/** Whether the user's earlier choices have been read from the device. */
export function useIsReadBack() {
  const [isRead, setIsRead] = useState(false);
  useEffect(() => {
    discoverStorage.whenLoaded().then(
      () => setIsRead(true),
      () => {}, // stays false, or the user would be asked again each time
    );
  }, []);
  return isRead;
}
