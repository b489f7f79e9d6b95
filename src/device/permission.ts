// biome-ignore lint/correctness/useReactNativePlatformComponents: an iPhone asks by itself, and nobody calls this there
import { PermissionsAndroid, Platform } from 'react-native';
import type { PermissionAnswer, PhonePermission } from './permissionTypes';

const names = {
  storage: PermissionsAndroid.PERMISSIONS.WRITE_EXTERNAL_STORAGE,
  photos: PermissionsAndroid.PERMISSIONS.READ_EXTERNAL_STORAGE,
  camera: PermissionsAndroid.PERMISSIONS.CAMERA,
  microphone: PermissionsAndroid.PERMISSIONS.RECORD_AUDIO,
  contacts: PermissionsAndroid.PERMISSIONS.READ_CONTACTS,
};

/**
 * The last API level at which Android asks for the permission. Later versions need none to save own pictures and to read what
 * the user picks.
 */
const lastAskingVersion: Partial<Record<PhonePermission, number>> = { storage: 31, photos: 32 };

export async function hasPhonePermission(permission: PhonePermission): Promise<boolean> {
  if (Number(Platform.Version) > (lastAskingVersion[permission] ?? Number.POSITIVE_INFINITY)) return true;
  return PermissionsAndroid.check(names[permission]);
}

export function requestPhonePermission(permission: PhonePermission): Promise<PermissionAnswer> {
  return PermissionsAndroid.request(names[permission]);
}
