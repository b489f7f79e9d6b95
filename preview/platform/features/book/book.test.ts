import { afterAll, beforeAll, expect, test } from 'vitest';
import { openSchool } from '../../testSchool.ts';

const load = async () => ({
  ...(await import('#/screens/book/requests/books.ts')),
  ...(await import('#/screens/book/requests/borrowing.ts')),
  ...(await import('#/screens/book/requests/packages.ts')),
});

let school: Awaited<ReturnType<typeof openSchool>>;
beforeAll(async () => {
  school = await openSchool('empty', '2026-12-18 16:00');
});
afterAll(() => school.close());

const [first = '', second = '', third = ''] = ['9787532150120', '9787532150137', '9787532150144'];
const page = { page: 1, perPage: 10 };
const child = 511;

/** Adds a book to the library and returns its id. */
async function add(phone: Awaited<ReturnType<typeof load>>, isbn: string) {
  await phone.importBooks({ isbn: [isbn] });
  return (await phone.bookInfoByIsbn(isbn)).bookId;
}

test("a book without copies left can't be lent, and a book on loan can't be deleted", async () => {
  const teacher = await school.phone('teacher', load);
  const principal = await school.phone('principal', load);
  const bookId = await add(teacher, first);
  await teacher.borrowBook(child, bookId);
  expect(await teacher.bookInfoById(bookId)).toMatchObject({ stockQuantity: 1, remainStockQuantity: 0 });
  await expect(principal.borrowBook(531, bookId)).rejects.toThrow('此书已全部借出');
  await expect(principal.deleteBook(bookId)).rejects.toThrow('还有1本未归还');

  const { students = [] } = await principal.scanReturn(first);
  expect(students).toMatchObject([{ student: { studentId: child, name: '李沐辰' } }]);
  await principal.returnBook({ borrowRecordIds: students?.[0]?.borrowRecordIds ?? [] });
  await principal.changeBookStatus(bookId, 1);
  await expect(teacher.borrowBook(child, bookId)).rejects.toThrow('此书已下架');
  await principal.deleteBook(bookId);
  expect(await teacher.bookInfoByIsbn(first)).toMatchObject({ bookId: '0', title: '小熊找朋友' });
});

test('all lists of loans agree on whether a book is borrowed or returned', async () => {
  const teacher = await school.phone('teacher', load);
  const mother = await school.phone('parent', load);
  const stranger = await school.phone('joint', load);
  const bookId = await add(teacher, second);
  await teacher.borrowBook(child, bookId);
  const lists = async (borrowStatus: number) => [
    (await teacher.bookBorrowList({ ...page, borrowStatus })).some((book) => book.bookId === bookId),
    (await teacher.studentListByBook({ ...page, borrowStatus, bookId })).map(({ studentId }) => studentId),
    (await mother.borrowListByStudent({ ...page, borrowStatus, studentId: child })).some(
      (book) => book.bookId === bookId,
    ),
  ];
  expect(await lists(0)).toEqual([true, [child], true]);
  expect(await lists(1)).toEqual([false, [], false]);
  await expect(stranger.borrowListByStudent({ ...page, borrowStatus: 0, studentId: child })).rejects.toThrow(
    '只能查看自己的孩子',
  );

  const { students } = await teacher.scanReturn(second);
  await teacher.returnBook({ borrowRecordIds: students?.[0]?.borrowRecordIds ?? [] });
  expect(await lists(0)).toEqual([false, [], false]);
  expect(await lists(1)).toEqual([true, [child], true]);
});

test('importing a package adds only the missing books, and adding a book again adds one copy', async () => {
  const principal = await school.phone('principal', load);
  await add(principal, third);
  await principal.importBooks({ packageId: 1 });
  await principal.importBooks({ packageId: 1 });
  const books = await principal.packageBookList({ ...page, packageId: 1 });
  expect(books).toHaveLength(10);
  expect(books.every(({ isImported, isAllImported }) => isImported && isAllImported)).toBe(true);
  expect((await principal.packageBookList({ ...page, packageId: 2 }))[0]?.isAllImported).toBe(false);

  const { categories: _, ...book } = await principal.bookInfoByIsbn(third);
  const form = { ...book, stockQuantity: 1, summaryImageUrls: [], categoryIds: [] };
  for (const stockQuantity of [2, 3]) {
    await principal.addBook(form);
    expect(await principal.bookInfoById(book.bookId)).toMatchObject({ stockQuantity, categories: [{ id: 1 }] });
  }
  await expect(principal.editBook(book.bookId, form)).rejects.toThrow('库存只能是增加');
});
