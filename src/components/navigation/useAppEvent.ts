import { useEffect, useEffectEvent } from 'react';
import { DeviceEventEmitter } from 'react-native';

/** Listens for a `DeviceEventEmitter` event, which the host or any page sends, in whichever root view. */
export function useAppEvent<Data>(name: string, onEvent: (data: Data) => void) {
  const handle = useEffectEvent(onEvent);
  useEffect(() => {
    const subscription = DeviceEventEmitter.addListener(name, (data: Data) => handle(data));
    return () => subscription.remove();
  }, [name]);
}
