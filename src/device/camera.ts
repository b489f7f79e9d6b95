import { Camera, CameraView } from 'expo-camera';
import type { RightAnswer } from './permissionTypes';

export { CameraView };

/** Whether the app may use the camera. With `asks`, the system asks the user, unless they have refused for good. */
export async function cameraRight(asks: boolean): Promise<RightAnswer> {
  const read = asks ? Camera.requestCameraPermissionsAsync : Camera.getCameraPermissionsAsync;
  const { granted, canAskAgain } = await read();
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'never_ask_again';
}
