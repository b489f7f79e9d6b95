import { DeviceEventEmitter } from 'react-native';
import { createBackKey } from './backKeyStack';

/** A browser has no back key: the preview sends the event that Android sends, and closes the root view if nobody handles it. */
export const onBackKey = createBackKey((press) =>
  DeviceEventEmitter.addListener('hardwareBackPress', (key: { isHandled: boolean }) => {
    key.isHandled = press();
  }),
);
