import { settings } from '#/settings';

type Address = string | null | undefined;

/** The address of the picture in the given size, if its media host can resize pictures. */
export function imageThumbnail(url: Address, width: number, height: number, format = 'jpg') {
  if (!url) return '';
  const host = settings.mediaHosts.indexOf(url.split('/')[2] ?? '');
  return url + (resizeQueries[host]?.(Math.floor(width || 0), Math.floor(height || 0), format) ?? '');
}

/** The address of the video's cover picture, if its media host makes one; otherwise the video's own. */
export function getVideoThumbnail(url: Address) {
  if (!url) return undefined;
  const cover = covers.find(([host]) => host && url.includes(host))?.[1];
  return cover ? cover(url) : url;
}

type ResizeQuery = (width: number, height: number, format: string) => string;

const tos: ResizeQuery = (w, h, format) => `?x-tos-process=image/resize,m_fill,w_${w},h_${h}/format,${format}`;
const cdn: ResizeQuery = (w, h, format) =>
  `?x-image-process=image/resize,m_fill,w_${w},h_${h},limit_0/format,${format}`;
const oss: ResizeQuery = (w, h, format) => `?x-oss-process=image/resize,w_${w},h_${h}/format,${format}`;
const view: ResizeQuery = (w, h, format) => `?imageView2/1/w/${w}/h/${h}/format/${format}`;

/** One for each of `settings.mediaHosts`, in the same order. */
const resizeQueries = [tos, cdn, cdn, cdn, cdn, cdn, oss, view, view];

const [h1, h2, h3, h4, , h6, h7, h8, h9] = settings.mediaHosts;

/** The first host that an address contains is used. Some host names contain another one, so the longer one comes first. */
const covers: [host: string | undefined, cover: (url: string) => string][] = [
  [h1, (url) => `${url}?x-tos-process=video/snapshot,t_1000,f_jpg`],
  [h3, workflowCover],
  [h2, workflowCover],
  [h7, (url) => `${url}?x-oss-process=video/snapshot,t_1000,f_jpg,w_750,m_fast`],
  [h9, (url) => `${url}?vframe/jpg/offset/0|imageView2/1/w/750`],
  [h4, (url) => `https://${h4}/videocover/${baseName(url)}/cover.jpg`],
  [h6, (url) => `https://${h6}/video-thumbnail/${baseName(url)}/thumbnail.jpg`],
  [h8, (url) => `${url}?vframe/jpg/offset/1`],
];

function workflowCover(url: string) {
  return `${url}/?x-workflow-graph-name=video-thumbnail`;
}

function baseName(url: string) {
  return url.slice(url.lastIndexOf('/') + 1).replace(/\.[^.]*$/, '');
}
