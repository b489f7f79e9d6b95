import { Resvg } from '@resvg/resvg-js';
import { renderSVG } from 'uqr';

export const qrCode = (text: string): Buffer =>
  new Resvg(renderSVG(text, { border: 2 }), { fitTo: { mode: 'width', value: 600 } }).render().asPng();
