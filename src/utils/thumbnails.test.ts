import { expect, test, vi } from 'vitest';

// As in production, the first host's name contains the second's, and the third's contains the sixth's.
vi.mock('#/settings', () => ({
  settings: { mediaHosts: ['tos.h2', 'h2', 'video.h6', 'h4', 'h5', 'h6', 'h7', 'h8', 'h9'] },
}));
const { getVideoThumbnail, imageThumbnail } = await import('./thumbnails');

test.each([
  ['https://tos.h2/a.png', '?x-tos-process=image/resize,m_fill,w_100,h_50/format,jpg'],
  ['https://h2/a.png', '?x-image-process=image/resize,m_fill,w_100,h_50,limit_0/format,jpg'],
  ['https://h6/a.png?b=1', '?x-image-process=image/resize,m_fill,w_100,h_50,limit_0/format,jpg'],
  ['https://h7/a.png', '?x-oss-process=image/resize,w_100,h_50/format,jpg'],
  ['https://h9/a.png', '?imageView2/1/w/100/h/50/format/jpg'],
  ['https://other.h2/a.png', ''],
  ['file:///h2/a.png', ''],
])('the thumbnail of the picture %s', (url, query) => {
  expect(imageThumbnail(url, 100.7, 50.2)).toBe(url + query);
});

test('the thumbnail of a picture without an address or a size', () => {
  expect(imageThumbnail(undefined, 1, 1)).toBe('');
  expect(imageThumbnail('https://h8/a', 0, Number.NaN, 'png')).toBe('https://h8/a?imageView2/1/w/0/h/0/format/png');
});

test.each([
  ['https://tos.h2/v.mp4', 'https://tos.h2/v.mp4?x-tos-process=video/snapshot,t_1000,f_jpg'],
  ['https://h2/v.mp4', 'https://h2/v.mp4/?x-workflow-graph-name=video-thumbnail'],
  ['https://video.h6/v.mp4', 'https://video.h6/v.mp4/?x-workflow-graph-name=video-thumbnail'],
  ['https://h4/a/clip.final.mp4', 'https://h4/videocover/clip.final/cover.jpg'],
  ['https://h5/v.mp4', 'https://h5/v.mp4'],
  ['https://h6/a/clip', 'https://h6/video-thumbnail/clip/thumbnail.jpg'],
  ['https://h7/v.mp4', 'https://h7/v.mp4?x-oss-process=video/snapshot,t_1000,f_jpg,w_750,m_fast'],
  ['https://h8/v.mp4', 'https://h8/v.mp4?vframe/jpg/offset/1'],
  ['https://h9/v.mp4', 'https://h9/v.mp4?vframe/jpg/offset/0|imageView2/1/w/750'],
  ['https://elsewhere/v.mp4', 'https://elsewhere/v.mp4'],
  ['', undefined],
])('the cover of the video %s', (url, cover) => {
  expect(getVideoThumbnail(url)).toBe(cover);
});
