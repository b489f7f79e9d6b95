import { BackHandler } from 'react-native';
import { createBackKey } from './backKeyStack';

/** Hears Android's back key in the root view that the user sees, until the returned function is called. */
export const onBackKey = createBackKey((press) =>
  BackHandler.addEventListener('hardwareBackPress', () => {
    // One that is still opening hears nothing yet: the phone closes it.
    if (!press()) BackHandler.exitApp();
    return true;
  }),
);
