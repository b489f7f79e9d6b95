import type { PermissionAnswer, PhonePermission } from './permissionTypes';

/** The only permissions for which a browser asks. */
const guarded: Partial<Record<PhonePermission, MediaStreamConstraints>> = {
  camera: { video: true },
  microphone: { audio: true },
};

export async function hasPhonePermission(right: PhonePermission): Promise<boolean> {
  return !(right in guarded) || (await stateOf(right)) === 'granted';
}

export async function requestPhonePermission(right: PhonePermission): Promise<PermissionAnswer> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(guarded[right]);
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return (await stateOf(right)) === 'denied' ? 'never_ask_again' : 'denied';
  }
}

const stateOf = async (right: PhonePermission) =>
  (await navigator.permissions.query({ name: right as PermissionName })).state;
