import { describe, expect, it } from 'vitest';
import type { ArchiveActivity } from '#/screens/growthArchives/requests/moments';
import type { ArchiveRecord } from '#/screens/growthArchives/requests/records';
import { bodyOf, fieldsFromMoment, fieldsOf, newRecord, problemsOf, titleFrom } from './recordForm';

const now = new Date('2026-12-01T08:30:05').getTime();
const file = (resourceType: number) => ({ resourceType, url: `/${resourceType}`, fileSize: 9 });
const [picture, film, voice] = [file(1), file(2), file(3)];

describe('a record from a class moment', () => {
  const moment = (change: object) =>
    ({ textContent: '去公园', createTime: '2026-11-20 10:00', actionMedia: null, ...change }) as ArchiveActivity;

  it('has the text, the time, the films and the recordings of the moment', () => {
    const actionMedia = [
      { type: 1, url: '/1', size: 9 },
      { type: 3, url: '/3' },
      { type: 2, url: '/2', cover: '/poster', size: 9 },
    ];
    const { media, ...texts } = fieldsFromMoment(moment({ actionMedia }), now);
    expect(texts).toEqual({ content: '去公园', time: '2026-11-20 10:00:00' });
    expect(media).toMatchObject([{ ...voice, fileSize: 0 }, film]);
  });

  it('has the title of the moment, cut to the length that a record allows', () => {
    expect(titleFrom('今天我们一起去农场摘草莓喂小羊')).toBe('今天我们一起去农场摘草莓喂小羊');
    expect(titleFrom('今天我们一起去农场摘草莓喂小🐑和小牛')).toBe('今天我们一起去农场摘草莓喂小');
  });

  it('has the current time if the time of the moment can’t be read', () => {
    for (const createTime of ['3天前', '11月20日', '2026-11-20 上午', undefined])
      expect(fieldsFromMoment(moment({ createTime }), now).time).toBe('2026-12-01 08:30:05');
  });
});

it('keeps the link to the class moment when a record is edited', () => {
  const stored = {
    title: '秋游',
    createTime: '2026-11-20 10:00:00',
    directoryId: 3,
    archivesMedia: [voice, film, picture],
  };
  const body = bodyOf(fieldsOf(stored as ArchiveRecord), 7, 20);
  expect(body).toMatchObject({ archivesId: 7, directoryId: 3, source: 2, sourceId: '20', content: '' });
  expect(body.archivesMedia).toEqual([
    { ...picture, cover: '', sourceId: '20' },
    { ...film, cover: expect.stringContaining('default-video-cover-width.png'), sourceId: '20' },
    { ...voice, cover: '', sourceId: '20' },
  ]);
  expect(bodyOf(newRecord(now), 7)).toMatchObject({ source: 1, sourceId: '' });
});

it('needs a title, a text or a file and, from staff, a theme', () => {
  const blank = { ...newRecord(now), title: ' ', content: '\n' };
  expect(Object.values(problemsOf(blank, true))).toEqual(['请输入标题', '请选择主题', '请输入内容或者上传文件']);
  const filled = { ...blank, title: '秋游', media: [picture] };
  expect(Object.values(problemsOf(filled, false)).filter(Boolean)).toEqual([]);
});
