import { CameraView } from 'expo-camera';
import type { PermissionAnswer } from './permissionTypes';

export { CameraView };

/** A browser asks by itself when the camera is first shown. A missing camera doesn't count as a missing permission. */
export async function cameraPermission(asks: boolean): Promise<PermissionAnswer> {
  const { state } = await navigator.permissions.query({ name: 'camera' as PermissionName });
  if (state === 'denied') return 'never_ask_again';
  return asks || state === 'granted' ? 'granted' : 'denied';
}
