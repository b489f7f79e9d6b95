import { Resvg } from '@resvg/resvg-js';
import { partOf } from '../core/fileParts.ts';
import { Reply, refuse } from '../core/reply.ts';
import { documentAt } from './documents.ts';
import { emoji, photoSvg } from './drawings.ts';
import { fileAt } from './files.ts';
import { filmOf } from './film.ts';
import { speechOf } from './speech.ts';

/** The media host: pictures and documents, made when they are first asked for, and the app's configuration files. */
export async function mediaHost(path: string, range?: string): Promise<unknown> {
  // The address of a film's cover is the film's own, followed by a slash and a query.
  const [, thing = '', isCover] = path.match(/^\/production\/films\/([a-z-]+)\.mp4(\/?)$/) ?? [];
  if (emoji(thing))
    return isCover ? picture(path, photoSvg(thing)) : partOf({ bytes: await filmOf(thing), type: 'video/mp4' }, range);
  const [, name = '', extension = ''] = path.match(/^\/production\/files\/(.+)\.(\w+)$/) ?? [];
  const document = documentAt(decodeURIComponent(name), extension);
  if (document) return partOf(document, range);
  const [, seconds] = path.match(/^\/production\/recordings\/(\d{1,5})\.wav$/) ?? [];
  if (seconds) return partOf({ bytes: speechOf(Number(seconds)), type: 'audio/wav' }, range);
  const file = /\.mp4\/$/.test(path) ? photoSvg('clapper-board') : fileAt(path);
  if (!file) return refuse(404, '文件不存在');
  if (typeof file === 'object') return file;
  return path.endsWith('.svg') ? new Reply(file, 'image/svg+xml', 200, cacheHeaders) : picture(path, file);
}

/** The cover of an uploaded film, from which the platform can't take a picture. */
export const filmCover = () => picture('film', photoSvg('clapper-board'));

const cacheHeaders = { 'cache-control': 'max-age=86400' };
const renderedPictures = new Map<string, Uint8Array>();

function picture(path: string, svg: string) {
  // Loading the computer's fonts takes longer than rendering: only done for pictures with text.
  const font = { loadSystemFonts: svg.includes('<text') };
  const bytes = renderedPictures.get(path) ?? new Resvg(svg, { font }).render().asPng();
  renderedPictures.set(path, bytes);
  return new Reply(bytes, 'image/png', 200, cacheHeaders);
}
