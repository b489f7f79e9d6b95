import { useEffect, useState } from 'react';
import { discoverStorage } from '#/store/discoverStorage';

/** Whether it is known what this user has chosen earlier. */
export function useIsReadBack() {
  const [isRead, setIsRead] = useState(false);
  useEffect(() => {
    discoverStorage.readBack().then(
      () => setIsRead(true),
      () => {}, // nobody is asked again at each opening
    );
  }, []);
  return isRead;
}
