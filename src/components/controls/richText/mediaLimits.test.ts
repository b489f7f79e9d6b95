import { expect, it } from 'vitest';
import { refusalOf } from './mediaLimits';

it('a text can hold at most 100 pictures and 8 videos', () => {
  const html = (count: number, tag: string) => `<p>${`<${tag} src="a">`.repeat(count)}</p>`;
  expect(refusalOf('imageUpload', html(99, 'img'))).toBeUndefined();
  expect(refusalOf('imageUpload', html(100, 'img'))).toBe('最多只能上传 100 张图片');
  expect(refusalOf('videoUpload', html(7, 'video'))).toBeUndefined();
  expect(refusalOf('videoUpload', html(8, 'video'))).toBe('最多只能上传 8 个视频');
});
