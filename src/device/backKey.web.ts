import { DeviceEventEmitter } from 'react-native';
import { createBackKey } from './backKeyStack';

/** A browser has no back key; the preview's phone sends the event that Android sends, and closes what doesn't hear it. */
export const onBackKey = createBackKey((press) =>
  DeviceEventEmitter.addListener('hardwareBackPress', (key: { isHeard: boolean }) => {
    key.isHeard = press();
  }),
);
