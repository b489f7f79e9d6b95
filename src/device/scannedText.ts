import type { BarcodeScanningResult } from 'expo-camera';

/** What a scanned code says, the same on every phone; "" for one that holds no text. */
export function scannedText({ type, data, raw }: Pick<BarcodeScanningResult, 'type' | 'data' | 'raw'>) {
  const text = raw ?? data ?? ''; // Android makes `data` handsome: an address loses its beginning
  return type === 'ean13' && text ? text.padStart(13, '0') : text; // an iPhone drops the first 0
}
