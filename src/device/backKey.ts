import { BackHandler } from 'react-native';
import { createBackKey } from './backKeyStack';

/** Calls `press` when Android's back key is pressed in the root view that the user sees. Returns a function that stops this. */
export const onBackKey = createBackKey((press) =>
  BackHandler.addEventListener('hardwareBackPress', () => {
    // No root view has handled the key: the visible one is still opening, and the system closes it.
    if (!press()) BackHandler.exitApp();
    return true;
  }),
);
