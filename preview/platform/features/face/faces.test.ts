import { Resvg } from '@resvg/resvg-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';
import { facesOn } from './check.ts';

const load = async () => ({
  ...(await import('#/screens/face/requests.ts')),
  ...(await import('#/services/requests/terminal.ts')),
  ...(await import('#/screens/faceAlbum/requests.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool('usual', '2026-11-30 10:00');
});
afterAll(() => school.close());

test("a child's uploaded face is pending until the terminal registers it, and finds the moments that show the child", async () => {
  const parent = await school.phone('parent', load);
  const father = await school.phone('father', load);
  const teacher = await school.phone('teacher', load);
  const stranger = await school.phone('joint', load);
  const { studentId } = parent;
  const face = { studentId, relation: '学生本人', isStudentSelf: true, faceUrl: 'https://a.cn/1.jpg' };
  const own = async () => (await father.getFaceDetail({})).faceList.find((one) => one.isStudentSelf);

  const { studentStats } = await teacher.getFaceStatistics();
  expect(await own()).toBeUndefined();
  expect(await father.momentListByFace({ lastId: '0' })).toEqual([]);

  await expect(stranger.faceUpload(face)).rejects.toThrow('只能查看自己的孩子');
  await parent.faceUpload(face);
  expect(await own()).toMatchObject({ faceUrl: face.faceUrl, status: 0 });
  expect((await father.momentListByFace({ lastId: '0' })).length).toBeGreaterThan(0);
  expect((await teacher.getFaceStatistics()).studentStats.unenrolledCount).toBe(studentStats.unenrolledCount - 1);

  school.time('2026-11-30 10:02');
  const registered = await own();
  expect(registered?.status).toBe(1);
  const faceId = registered?.id ?? 0;
  await expect(stranger.updateFaceUpload({ ...face, faceId })).rejects.toThrow('只能查看自己的孩子');
  await parent.updateFaceUpload({ faceId, relation: face.relation, faceUrl: 'https://a.cn/2.jpg' });
  expect(await own()).toMatchObject({ id: faceId, faceUrl: 'https://a.cn/2.jpg', status: 0 });
  await parent.delFace({ ...face, faceId });
  expect(await own()).toBeUndefined();
});

test('no face is found on a picture of a single colour', () => {
  const picture = (body: string) => ({
    bytes: new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80">${body}</svg>`).render().asPng(),
    type: 'image/png',
  });
  const wall = '<rect width="80" height="80" fill="#ccc"/>';
  expect(facesOn(picture(wall))).toBe(0);
  expect(facesOn(picture(`${wall}<circle cx="40" cy="40" r="20" fill="#853"/>`))).toBe(1);
});
