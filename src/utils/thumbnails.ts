import { settings } from '#/settings';

type Address = string | null | undefined;

/** The picture in the given size, where its media host can resize. */
export function imageThumbnail(url: Address, width: number, height: number, format = 'jpg') {
  if (!url) return '';
  const host = settings.mediaHosts.indexOf(url.split('/')[2] ?? '');
  return url + (resizeQueries[host]?.(Math.floor(width || 0), Math.floor(height || 0), format) ?? '');
}

/** A cover picture of the video, where its media host makes one. */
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

/** One for each media host, in the order of the setting. */
const resizeQueries = [tos, cdn, cdn, cdn, cdn, cdn, oss, view, view];

const [h1, h2, h3, h4, , h6, h7, h8, h9] = settings.mediaHosts;

/** The first host found in an address decides: some names contain another's, so the longer one comes first. */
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
