import { BackHandler } from 'react-native';
import { createBackKey } from './backKeyStack';

/** Hears Android's back key until the returned function is called; only the newest listener is asked. */
export const onBackKey = createBackKey((press) =>
  BackHandler.addEventListener('hardwareBackPress', () => {
    press();
    return true;
  }),
);
