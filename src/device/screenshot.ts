import { captureScreen } from 'react-native-view-shot';

/** The screen as the user sees it, as the bytes of a JPEG. */
export async function screenshot() {
  const base64 = await captureScreen({ format: 'jpg', quality: 0.5, result: 'base64' });
  return Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
}
