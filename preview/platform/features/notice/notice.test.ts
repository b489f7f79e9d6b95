/*
 * Runs the app's own notice requests against a preview school, signed in as different accounts.
 * The first three tests share one school, so what one of them changes is visible to the next; the
 * last opens an empty school of its own. Together they cover approval, access, reading and
 * signing, editing, paging and the library.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startNotice } from '#/screens/notice/noticeForm.ts';
import { openSchool } from '../../testSchool.ts';

/**
 * The request modules are imported when this function is called, not along with the test's own
 * imports.
 */
const load = async () => ({
  ...(await import('#/screens/notice/requests/notices.ts')),
  ...(await import('#/screens/notice/requests/statistics.ts')),
  ...(await import('#/screens/notice/requests/library.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool();
});
afterAll(() => school.close());

const firstPage = { page: 1, pageSize: 10 };
const everyClass = { ...firstPage, classIds: [] };
type Phone = Awaited<ReturnType<typeof open>>;
const open = (account: string) => school.phone(account, load);
/**
 * A keyword search also matches the text of other notices, so the exact title is compared
 * afterwards. It looks at the first ten results only.
 */
const find = async ({ noticeList }: Phone, keyword: string) =>
  (await noticeList({ ...firstPage, keyword })).find(({ title }) => title === keyword);

test("families get a teacher's notice once the principal approves it, and the teacher sees who has read and signed it", async () => {
  const teacher = await open('teacher');
  const principal = await open('principal');
  const parent = await open('parent');
  const stranger = await open('joint');

  const [known] = await teacher.myNoticeList(everyClass);
  // Borrows the scope of a notice the teacher already has, which gives a class id without writing
  // one into the test.
  const { scope } = await teacher.noticeDetail(known?.noticeId ?? 0);
  const form = startNotice(1, { title: '风筝节', content: '<p>带风筝来</p>', isSign: 1, scopeType: 1, scope });
  await expect(parent.noticeCreate(form)).rejects.toThrow('只有教职工可以进行此操作');
  await expect(teacher.noticeCreate({ ...form, scope: [] })).rejects.toThrow('请选择发布范围');
  await teacher.noticeCreate(form);

  // The pending list puts the newest first among unpinned notices, so the one just created is
  // expected at the top.
  const [waiting] = await principal.noticePaddingList(firstPage);
  expect(waiting).toMatchObject({ title: '风筝节', status: 2, createName: '张雨婷' });
  const noticeId = waiting?.noticeId ?? 0;
  const passed = { noticeIds: [noticeId], auditStatus: 1 as const, remark: '' };
  // While the status is 2, the notice is missing from the parent's list and its detail page is
  // refused as well.
  expect(await find(parent, '风筝节')).toBeUndefined();
  await expect(parent.noticeDetail(noticeId)).rejects.toThrow('该通知没有对您开放');
  await expect(teacher.noticeApprove(passed)).rejects.toThrow('没有审核的权限');
  await principal.noticeApprove(passed);
  // The first approval ended the waiting state, so repeating the same call must fail.
  await expect(principal.noticeApprove(passed)).rejects.toThrow('部分通知已经审核过，请刷新后重试');

  // This account's family isn't addressed by the notice, so approval changes nothing for it.
  expect(await find(stranger, '风筝节')).toBeUndefined();
  await expect(stranger.noticeReadReport(noticeId)).rejects.toThrow('该通知没有对您开放');
  // A `readTime` of 0 shows that appearing in the list doesn't count as reading; the report below
  // does.
  expect(await find(parent, '风筝节')).toMatchObject({ readTime: 0, isScope: 1, isSign: 1, signUrl: '' });
  await parent.noticeReadReport(noticeId);
  await parent.noticeSignReport(noticeId, { noticeId, signUrl: 'http://store/mine.png' });
  expect(await parent.noticeDetail(noticeId)).toMatchObject({
    signUrl: 'http://store/mine.png',
    signUser: '王雨晴',
  });

  // `totalNum` is taken out because it depends on the size of the class. With 20 children, one
  // reader leaves 19 unread.
  const { totalNum = 0, ...counts } = await teacher.noticeStat(noticeId);
  expect(counts).toMatchObject({ readNum: 1, signNum: 1, unread: { num: totalNum - 1 } });
  const { sign } = await teacher.noticeStatUser({ noticeId, type: '2', classId: scope[0] ?? 0 });
  expect(sign?.list).toMatchObject([{ userName: '李沐辰', signUrl: 'http://store/mine.png' }]);
  // The same statistics count just one addressee when a parent asks.
  expect(await parent.noticeStat(noticeId)).toMatchObject({ totalNum: 1 });

  // The principal may see and approve the notice, but deleting it is left to its publisher.
  await expect(principal.noticeDelete(noticeId)).rejects.toThrow('只能修改自己发布的通知');
  await teacher.noticeDelete(noticeId);
  await expect(parent.noticeDetail(noticeId)).rejects.toThrow('该通知不存在或已删除');
});

test('a notice keeps its background, sender and readers when an edit leaves them out', async () => {
  const principal = await open('principal');
  const [before] = await principal.noticeList({ ...firstPage, keyword: '亲子运动会' });
  const notice = await principal.noticeDetail(before?.noticeId ?? 0);
  // Takes both fields out of the record, so that `startNotice` builds the form without the stored
  // values.
  const { backgroundId, publishUserType, ...record } = { ...notice, title: '亲子运动会改期' } as Partial<
    ReturnType<typeof startNotice>
  >;
  await principal.noticeEdit({ ...startNotice(1, record), scopeType: 1, scope: [], isSign: 0 });
  const after = await principal.noticeDetail(notice.noticeId);
  // The edit also sent an empty scope and `isSign: 0`. Comparing the whole record proves that
  // neither took effect: only the title and the update time differ.
  expect(after).toEqual({ ...notice, title: '亲子运动会改期', updateTime: expect.any(Number) });
  // The colour is looked up through `backgroundId`, so it would be empty if the edit had lost the
  // background.
  expect(after.background?.bgColor).toMatch(/^#/);
});

test('the list of notices comes in pages and can be filtered by class', async () => {
  const principal = await open('principal');
  const first = await principal.noticeList(everyClass);
  const second = await principal.noticeList({ ...everyClass, page: 2 });
  expect(first).toHaveLength(10);
  expect(first[0]).toMatchObject({ isTop: 1 });
  // Counts distinct ids: if the second page has 4 rows, there must be 14. A notice on both pages
  // would make the set smaller.
  expect(new Set([...first, ...second].map(({ noticeId }) => noticeId)).size).toBe(10 + second.length);

  // The scope of a notice for one class serves as the filter, and a notice for another class must
  // then be missing.
  const { scope } = await principal.noticeDetail((await find(principal, '小一班家长会通知'))?.noticeId ?? 0);
  const ofClass = (await principal.noticeList({ ...everyClass, classIds: scope })).map(({ title }) => title);
  expect(ofClass).toContain('小一班家长会通知');
  expect(ofClass).not.toContain('中二班种植园开播啦');
});

test('the songs and the backgrounds for notices can be loaded', async () => {
  const teacher = await open('teacher');
  const categories = await teacher.noticeMusicCategory();
  const songs = await Promise.all(categories.map(({ cateId }) => teacher.noticeMusicList({ cateId })));
  const [song] = songs.flat();
  // A WAV file starts with the four letters RIFF, so this shows that real sound data arrives, not
  // just an address.
  expect((await school.file(song?.musicUrl ?? '')).toString('latin1', 0, 4)).toBe('RIFF');
  for (const { headerPic, bottomPic, thumbnail } of await teacher.noticeBackgroundList()) {
    // There is no `expect` here: a picture that can't be loaded rejects and fails the test.
    for (const picture of [headerPic, bottomPic, thumbnail]) await school.file(picture);
  }
});

test('a new school has no notices, but has templates for them', async () => {
  const fresh = await openSchool('empty');
  const principal = await fresh.phone('principal', load);
  expect(await principal.noticeList(everyClass)).toEqual([]);
  expect((await principal.noticeTemplateCategory()).length).toBeGreaterThan(0);
  fresh.close();
});
