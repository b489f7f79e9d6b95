// The entry file of the walk's bundle: the app as phones get it, plus the gallery of all controls, which phones don't carry.
import '../../index';
import { CommonActions } from '@react-navigation/native';
import { DeviceEventEmitter } from 'react-native';
import { routesOf } from '#/app/routesOf';
import { stacks } from '#/app/stacks';
import { navigationRef } from '#/components/navigation/navigate';
import type { StackName } from '#/components/navigation/routes';
import { galleryScreens } from '#/screens/example/gallery/galleryScreens';
import { galleryScreens as gallery } from '#/screens/example/gallery/galleryScreens.web';

Object.assign(galleryScreens, gallery);
Object.assign(globalThis, {
  /** `<Stack>/<Screen>` */
  allScreens: () =>
    (Object.keys(stacks) as StackName[]).flatMap((stack) => routesOf(stack).map((route) => `${stack}/${route}`)),
  shownScreen: () => navigationRef.current?.getCurrentRoute()?.name,
  pressBack: () => DeviceEventEmitter.emit('hardwareBackPress', {}),
  navigateTo: (screen: string) => navigationRef.current?.dispatch(CommonActions.navigate(screen)),
});
