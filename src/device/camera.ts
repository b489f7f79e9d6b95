import { Camera, CameraView } from 'expo-camera';
import type { PermissionAnswer } from './permissionTypes';

export { CameraView };

/** Whether the app may use the camera. With `asks`, the system asks the user, unless they have refused permanently. */
export async function cameraPermission(asks: boolean): Promise<PermissionAnswer> {
  const read = asks ? Camera.requestCameraPermissionsAsync : Camera.getCameraPermissionsAsync;
  const { granted, canAskAgain } = await read();
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'never_ask_again';
}
