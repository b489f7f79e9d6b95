import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';

/** Hears what other pages of the app, and the host, announce by `DeviceEventEmitter`, whichever root view they lie in. */
export function useAppEvent<Data>(name: string, onEvent: (data: Data) => void) {
  const hear = useEffectEvent(onEvent);
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(name, (data: Data) => hear(data));
    return () => subscription.remove();
  }, [name]);
}
