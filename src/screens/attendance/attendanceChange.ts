import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';

const EVENT = 'RefreshCallGoBack';

/** Tells the open lists of a day that somebody was called or corrected, or was given a leave or lost one. */
export const announceAttendanceChange = () => DeviceEventEmitter.emit(EVENT);

export function useAttendanceChange(onChange: () => void) {
  const hear = useEffectEvent(onChange);
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(EVENT, () => hear());
    return () => subscription.remove();
  }, []);
}
