import { BackHandler } from 'react-native';
import { createBackKey } from './backKeyStack';

/** Hears Android's back key in the root view that the user sees, until the returned function is called. */
export const onBackKey = createBackKey((press) =>
  BackHandler.addEventListener('hardwareBackPress', () => {
    press();
    return true;
  }),
);
