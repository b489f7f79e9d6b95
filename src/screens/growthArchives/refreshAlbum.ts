import { DeviceEventEmitter } from 'react-native';
import { useAppEvent } from '#/components/navigation/useAppEvent';

const EVENT = 'refreshAlbum';

/** Tells the open album that what stands in it has changed: it waits for the new layout and shows that. */
export const refreshAlbum = () => DeviceEventEmitter.emit(EVENT, true);

export const useAlbumRefresh = (onRefresh: () => void) => useAppEvent(EVENT, onRefresh);
