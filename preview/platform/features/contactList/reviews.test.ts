/*
 * Drives the app's own request functions against a school opened for this file, and follows
 * applications for class 101 through waiting, approval and rejection. The steps share that school
 * and build on each other's results, so their order matters.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

/**
 * Merges the exports of these modules into one object for a phone; if two modules export the same
 * name, the later one wins.
 */
const load = async () => ({
  ...(await import('#/screens/approval/requests.ts')),
  ...(await import('#/screens/contactList/requests/applicants.ts')),
  ...(await import('#/services/requests/school.ts')),
  ...(await import('#/services/requestClient.ts')),
  ...(await import('#/services/serviceAddresses.ts')),
  ...(await import('#/screens/management/requests.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool('usual');
});
afterAll(() => school.close());

test('a child joins a class once the principal approves, or at once if the school requires no approval', async () => {
  const principal = await school.phone('principal', load);
  const parent = await school.phone('parent', load);
  const names = async () => (await principal.getStudentList({ classId: 101 })).map(({ name }) => name);
  const list = () => principal.approvalList({ page: 1, perPage: 10, typeId: 5 });
  const apply = (userName: string, mobile: string) =>
    parent.requestClient({
      url: parent.eduUrl`/v1/contact/scan/student`,
      method: 'post',
      data: { userName, gender: 1, classId: 101, relList: [{ relation: 1, mobile }] },
    });

  await apply('江一', '13700000001');
  await apply('江二', '13700000002');
  // The newest application comes first, so 江二, who applied last, is at index 0. Swapping the names
  // would approve the wrong child.
  const [second, first] = await list();
  expect(first).toMatchObject({ title: '江一申请加入班级', status: 1, abstract: '{"type":2}' });
  const decision = { bizIds: [first?.bizId ?? 0], status: 1 as const, remark: '' };
  await expect(parent.approval(decision)).rejects.toThrow('没有审核的权限');
  await principal.approval(decision);
  await expect(principal.approval(decision)).rejects.toThrow('该申请已经审核过');
  await principal.approval({ bizIds: [second?.bizId ?? 0], status: 2, remark: '班级已满' });
  expect(await names()).toEqual(expect.arrayContaining(['江一']));
  expect(await names()).not.toContain('江二');

  // Both applications are decided by now. Comparing the list with this copy after 江三 joins shows
  // that the direct admission left nothing waiting.
  const waiting = await list();
  await principal.settingEdit({ code: 20, value: '0' });
  await apply('江三', '13700000003');
  expect(await names()).toContain('江三');
  expect(await list()).toEqual(waiting);
});
