// This file is loaded when a code is first held in front of the camera, or scanned.
import { prepareZXingModule, readBarcodes, writeBarcode } from 'zxing-wasm/full';

prepareZXingModule({ overrides: { locateFile: (file: string) => `/preview/${file}` } });

/** Maps the browsers' names of code formats to the library's. */
const formats = { ean_13: 'EAN13', qr_code: 'QRCode' } as const;
export type Format = keyof typeof formats;

/** Draws 13 digits as a book's barcode, any other text as a QR code. */
export async function drawCode(text: string) {
  const bars = /^\d{13}$/.test(text) && (await writeBarcode(text, { format: 'EAN13', scale: 2, addHRT: true })).image;
  const { image, error } = bars ? { image: bars } : await writeBarcode(text, { format: 'QRCode', scale: 6 });
  if (!image) throw new Error(error);
  return createImageBitmap(image);
}

export async function readCodes(picture: ImageData, searched: Format[]) {
  const found = await readBarcodes(picture, { formats: searched.map((format) => formats[format]), textMode: 'Plain' });
  return found.map(({ text, format }) => ({
    rawValue: text,
    format: format === 'EAN13' ? 'ean_13' : 'qr_code',
    boundingBox: new DOMRect(),
  }));
}
