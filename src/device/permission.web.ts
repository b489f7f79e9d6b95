import type { PermissionAnswer, PhonePermission } from './permissionTypes';

/** The only permissions for which a browser asks. */
const mediaConstraints: Partial<Record<PhonePermission, MediaStreamConstraints>> = {
  camera: { video: true },
  microphone: { audio: true },
};

export async function hasPhonePermission(permission: PhonePermission): Promise<boolean> {
  return !(permission in mediaConstraints) || (await stateOf(permission)) === 'granted';
}

export async function requestPhonePermission(permission: PhonePermission): Promise<PermissionAnswer> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(mediaConstraints[permission]);
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return (await stateOf(permission)) === 'denied' ? 'never_ask_again' : 'denied';
  }
}

const stateOf = async (permission: PhonePermission) =>
  (await navigator.permissions.query({ name: permission as PermissionName })).state;
