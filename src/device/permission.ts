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
const lastAsked: Partial<Record<PhonePermission, number>> = { storage: 31, photos: 32 };

export async function hasPhonePermission(right: PhonePermission): Promise<boolean> {
  if (Number(Platform.Version) > (lastAsked[right] ?? Number.POSITIVE_INFINITY)) return true;
  return PermissionsAndroid.check(names[right]);
}

export function requestPhonePermission(right: PhonePermission): Promise<PermissionAnswer> {
  return PermissionsAndroid.request(names[right]);
}
