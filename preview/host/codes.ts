// Loaded when a code is first held before the camera, or looked for.
import { prepareZXingModule, readBarcodes, writeBarcode } from 'zxing-wasm/full';

prepareZXingModule({ overrides: { locateFile: (file: string) => `/preview/${file}` } });

/** By their names in browsers. */
const formats = { ean_13: 'EAN13', qr_code: 'QRCode' } as const;
export type Format = keyof typeof formats;

/** The text as it is printed: the 13 digits of a book's bar code as such, anything else as a QR code. */
export async function drawCode(text: string) {
  const bars = /^\d{13}$/.test(text) && (await writeBarcode(text, { format: 'EAN13', scale: 2, addHRT: true })).image;
  const { image, error } = bars ? { image: bars } : await writeBarcode(text, { format: 'QRCode', scale: 6 });
  if (!image) throw new Error(error);
  return createImageBitmap(image);
}

export async function readCodes(picture: ImageData, wanted: Format[]) {
  const found = await readBarcodes(picture, { formats: wanted.map((format) => formats[format]), textMode: 'Plain' });
  return found.map(({ text, format }) => ({
    rawValue: text,
    format: format === 'EAN13' ? 'ean_13' : 'qr_code',
    boundingBox: new DOMRect(),
  }));
}
