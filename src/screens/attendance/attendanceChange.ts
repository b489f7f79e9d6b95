import { DeviceEventEmitter } from 'react-native';
import { useAppEvent } from '#/components/navigation/useAppEvent';

const EVENT = 'RefreshCallGoBack';

/** Tells the open lists of a day that somebody was called or corrected, or was given a leave or lost one. */
export const announceAttendanceChange = () => DeviceEventEmitter.emit(EVENT);

export const useAttendanceChange = (onChange: () => void) => useAppEvent(EVENT, onChange);
