import type { BarcodeScanningResult } from 'expo-camera';

/**
 * The text of a scanned code; "" if the code has no text.
 *
 * Workaround: expo-camera changes `data`: on Android an address loses its "http://", on an iPhone an EAN-13 its first 0. Remove it
 * when `data` is the code's own text on both.
 */
export function scannedText({ type, data, raw }: Pick<BarcodeScanningResult, 'type' | 'data' | 'raw'>) {
  const text = raw ?? data ?? ''; // only Android has `raw`
  return type === 'ean13' && text ? text.padStart(13, '0') : text;
}
