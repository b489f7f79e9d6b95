import type { Page } from '@playwright/test';
import { host, press, sees } from './userActions';

/**
 * Denies the camera to the pages that open from now on. The returned function allows it again, as a user would: in the
 * system's settings, then in the system's question, then by a retry once no other app uses the camera.
 */
export async function denyCamera(page: Page) {
  await page.addInitScript(() => {
    const devices = navigator.mediaDevices;
    const { getUserMedia } = devices;
    const camera = Object.assign(window, { camera: 'denied' });
    navigator.permissions.query = async () => ({ state: camera.camera }) as PermissionStatus;
    devices.getUserMedia = async (constraints) => {
      if (camera.camera === 'granted') return getUserMedia.call(devices, constraints);
      throw new DOMException('Could not start video source', 'NotReadableError');
    };
  });
  const setPermission = (state: PermissionState) => page.evaluate((camera) => Object.assign(window, { camera }), state);

  return async () => {
    await press(page, '前往设置');
    await sees(page, '无法打开设置页面'); // a browser has none
    await setPermission('prompt');
    await host(page, 'emit', 'activity_on_resume');
    await press(page, '继续');
    await sees(page, '相机无法使用');
    await setPermission('granted');
    await press(page, '重试');
  };
}
