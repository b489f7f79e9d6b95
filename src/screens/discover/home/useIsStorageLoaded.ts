import { useEffect, useState } from 'react';
import { discoverStorage } from '#/store/discoverStorage';

/** Whether the user's earlier choices have been read from the device. */
export function useIsStorageLoaded() {
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(() => {
    discoverStorage.whenLoaded().then(
      () => setIsLoaded(true),
      () => {}, // stays false, or the user would be asked again each time
    );
  }, []);
  return isLoaded;
}
