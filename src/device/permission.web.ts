import type { Right, RightAnswer } from './permissionTypes';

/** The only permissions for which a browser asks. */
const guarded: Partial<Record<Right, MediaStreamConstraints>> = {
  camera: { video: true },
  microphone: { audio: true },
};

export async function hasRight(right: Right): Promise<boolean> {
  return !(right in guarded) || (await stateOf(right)) === 'granted';
}

export async function requestRight(right: Right): Promise<RightAnswer> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(guarded[right]);
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return (await stateOf(right)) === 'denied' ? 'never_ask_again' : 'denied';
  }
}

const stateOf = async (right: Right) => (await navigator.permissions.query({ name: right as PermissionName })).state;
