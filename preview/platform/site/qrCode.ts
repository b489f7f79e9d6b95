import { Resvg } from '@resvg/resvg-js';
import { renderSVG } from 'uqr';

/** A text as a code to scan; a PNG file. */
export const qrCode = (text: string): Buffer =>
  new Resvg(renderSVG(text, { border: 2 }), { fitTo: { mode: 'width', value: 600 } }).render().asPng();
