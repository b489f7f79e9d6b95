import type { Right, RightAnswer } from './permissionTypes';

/** Of the three rights a browser guards the microphone only. */
export async function hasRight(right: Right): Promise<boolean> {
  return right !== 'microphone' || (await microphone()) === 'granted';
}

export async function requestRight(_: Right): Promise<RightAnswer> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return (await microphone()) === 'denied' ? 'never_ask_again' : 'denied';
  }
}

const microphone = async () => (await navigator.permissions.query({ name: 'microphone' })).state;
