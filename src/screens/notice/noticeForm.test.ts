import { expect, it } from 'vitest';
import { copyOf, draftOf, pinned, problemOf, startNotice } from './noticeForm';
import { previewMessage } from './pageMessages';

const background = { bgColor: '#fff4e0', head: 'head.png', bottom: 'bottom.png' };
/** A published notice, as `noticeDetail` returns it. */
const published = {
  noticeId: 7,
  title: '春游',
  content: '<p>周五</p>',
  cover: 'c.png',
  createTime: 1,
  isTop: 1,
  topEndtime: 1,
  scopeType: 1,
  scope: [3],
  background,
};

it('adds no default values to a published notice that is edited', () => {
  const form = startNotice(1, published);
  expect(form).toMatchObject({ ...published, placeholder: '发布范围不可修改' });
  expect(form).not.toHaveProperty('backgroundId');
  expect(form).not.toHaveProperty('publishUserType');
  expect(previewMessage(form)).toMatchObject({ bgColor: '#fff4e0', header: 'head.png', bottom: 'bottom.png' });
  expect(problemOf({ ...form, scopeType: 0, scope: [] })).toBeUndefined();
});

it('starts a new notice from a copy or a draft, without its recipients and its times', () => {
  for (const start of [copyOf(published), draftOf(startNotice(1, published), 'aB3dE6gH')]) {
    const form = startNotice(1, start);
    expect(form).toMatchObject({ noticeId: '', scopeType: 0, scope: [], placeholder: '', backgroundId: '0' });
    expect(form).toMatchObject({ title: '春游', publishUserType: 1 });
    expect(form.isTop).toBe(1);
    for (const time of [form.createTime, form.topEndtime]) expect(Number(time)).toBeGreaterThan(1);
    expect(previewMessage(form)).not.toHaveProperty('bgColor');
    expect(problemOf(form)).toBe('请选择发布范围');
  }
});

it('pins a notice until a time in the future, even if the stored time is over', () => {
  const now = Date.now() / 1000;
  const endOf = (topEndtime: number) => Number(pinned({ ...startNotice(1), topEndtime }, true).topEndtime);
  expect(endOf(now + 60)).toBe(now + 60);
  for (const past of [0, now - 60]) expect(endOf(past)).toBeGreaterThan(now);
});

it.each([
  [{ title: '' }, '请填写标题'],
  [{ content: '' }, '请填写内容'],
  [{ type: 2, content: 'www.example.com' }, '请填写有效的网页链接'],
  [{ type: 2, content: 'https://' }, '请填写有效的网页链接'],
  [{ type: 2, content: 'https://example.com/a' }, undefined],
  [{ cover: '' }, '请上传封面'],
  [{ scopeType: 0 }, '请选择发布范围'],
  [{ scope: [] }, '请选择发布范围'],
  [{ scopeType: 4, scope: [] }, undefined],
])('a new notice with %j: %s', (change, problem) => {
  const form = startNotice(1, { title: '春游', content: '<p>周五</p>', scopeType: 1, scope: [3] });
  expect(problemOf({ ...form, ...change })).toBe(problem);
});
