import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';

const EVENT = 'refreshAlbum';

/** Tells the open album that what stands in it has changed: it waits for the new layout and shows that. */
export const refreshAlbum = () => DeviceEventEmitter.emit(EVENT, true);

export function useAlbumRefresh(onRefresh: () => void) {
  const hear = useEffectEvent(onRefresh);
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(EVENT, (hasChanged) => hasChanged && hear());
    return () => subscription.remove();
  }, []);
}
