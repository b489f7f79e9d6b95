import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';

const require = createRequire(import.meta.url);

/**
 * A picture as the lists describe it.
 * @typedef {object} Picture
 * @property {string} [icon] "ph:heart-fill", of @iconify-json/ph or @iconify-json/fluent-emoji-flat
 * @property {string} [drawing] or an SVG file of src/assets/drawings, which also decides the picture's shape
 * @property {string} [color] the colour of an icon or a drawing that has none of its own
 * @property {number} [turn] degrees, clockwise
 * @property {string} [plate] the colour of a plate behind it
 * @property {string} [ring] the colour of an edge around it
 * @property {boolean} [round] whether plate and ring are round
 * @property {number} [fill] how much of its plate the icon takes, from 0 to 1
 * @property {number} [size] the longer side in points: the largest at which it is shown
 * @property {string} [file] the name of its file, if that differs from the picture's
 * @property {string} [media] its path on the media host, if it is loaded from there instead of being drawn
 * @property {Partial<Picture>} [brand2] what is different in brand 2
 */

/** @param {Picture} picture */
export function drawPicture(picture, file) {
  const { size = 32, color = '#333333', turn = 0, plate, ring, fill = plate || ring ? 0.6 : 1 } = picture;
  const { viewBox, body } = picture.drawing ? readDrawing(picture.drawing) : readIcon(picture.icon);
  const [, , viewWidth, viewHeight] = viewBox.split(' ');
  const width = size * Math.min(1, viewWidth / viewHeight);
  const height = size * Math.min(1, viewHeight / viewWidth);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" color="${color}">
    ${plate || ring ? drawPlate(picture, width, height) : ''}
    <g transform="rotate(${turn} ${width / 2} ${height / 2})">
      <svg x="${(width * (1 - fill)) / 2}" y="${(height * (1 - fill)) / 2}" width="${width * fill}" height="${height * fill}" viewBox="${viewBox}">${body}</svg>
    </g></svg>`;
  for (const density of [1, 2, 3]) {
    const picture = new Resvg(svg, { fitTo: { mode: 'zoom', value: density }, font: { loadSystemFonts: false } });
    writeFileSync(`${file}${density === 1 ? '' : `@${density}x`}.png`, picture.render().asPng());
  }
}

function drawPlate({ plate = 'none', ring = 'none', round = false }, width, height) {
  const edge = ring === 'none' ? 0 : width / 14;
  const radius = round ? width / 2 : width / 5;
  return `<rect x="${edge / 2}" y="${edge / 2}" width="${width - edge}" height="${height - edge}" rx="${radius - edge / 2}"
    fill="${plate}" stroke="${ring}" stroke-width="${edge}"/>`;
}

function readDrawing(name) {
  const [, viewBox, body] = /viewBox="([^"]+)"[^>]*>(.*)<\/svg>/s.exec(
    readFileSync(`src/assets/drawings/${name}.svg`, 'utf8'),
  );
  return { viewBox, body };
}

function readIcon(name) {
  if (!name) return { viewBox: '0 0 1 1', body: '' };
  const [set, id] = name.split(':');
  const { icons, width, height } = require(`@iconify-json/${set}/icons.json`);
  if (!icons[id]) throw new Error(`There is no icon "${name}"`);
  return { viewBox: `0 0 ${width} ${height}`, body: icons[id].body };
}
