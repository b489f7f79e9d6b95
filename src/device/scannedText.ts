import type { BarcodeScanningResult } from 'expo-camera';

/** The text of a scanned code, the same on every phone; "" if the code has no text. */
export function scannedText({ type, data, raw }: Pick<BarcodeScanningResult, 'type' | 'data' | 'raw'>) {
  const text = raw ?? data ?? ''; // Android shortens `data` for display: an address loses its "http://"
  return type === 'ean13' && text ? text.padStart(13, '0') : text; // an iPhone drops the first 0
}
