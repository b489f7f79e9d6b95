// biome-ignore lint/correctness/useReactNativePlatformComponents: an iPhone asks by itself, and nobody calls this there
import { PermissionsAndroid, Platform } from 'react-native';
import type { Right, RightAnswer } from './permissionTypes';

const names = {
  storage: PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE,
  microphone: PermissionsAndroid.PERMISSIONS.RECORD_AUDIO,
  contacts: PermissionsAndroid.PERMISSIONS.READ_CONTACTS,
};

/** Android's rights. From level 32 on an app writes its own pictures without being asked. */
export async function hasRight(right: Right): Promise<boolean> {
  if (right === 'storage' && Number(Platform.Version) > 31) return true;
  return PermissionsAndroid.check(names[right]);
}

export function requestRight(right: Right): Promise<RightAnswer> {
  return PermissionsAndroid.request(names[right]);
}
