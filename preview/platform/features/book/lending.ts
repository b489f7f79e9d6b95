import { id, list, oneOf, optional, read } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { classInfo, maySee } from '../../school/family.ts';
import { findClass, findStudent, school } from '../../school/school.ts';
import { timeRanges } from './catalogue.ts';
import { briefOf, copiesLeft, findBook, findByIsbn, isLent, library, openLoans, PATH, recordOf } from './library.ts';
import type { Loan } from './records.ts';

/** Who has which book, and who had it. Everything is computed from the single loans. */
export const lendingRoutes = [
  staffRoute('post', `${PATH}/:id/borrow`, ({ world, params, body }) => {
    const book = findBook(world, params.id);
    const student = findStudent(world, read(body, { studentId: id('宝贝') }).studentId);
    if (book.status === 1) return refuse(400, '此书已下架');
    if (copiesLeft(world, book) < 1) return refuse(400, '此书已全部借出');
    const { loans, nextLoanId } = library(world);
    const borrowTime = world.now().unix();
    loans.push({ id: nextLoanId(), bookId: book.bookId, student, borrowTime, returnTime: 0 });
  }),

  staffRoute('get', `${PATH}/borrowing-info`, ({ world, query }) => {
    const book = findByIsbn(world, String(query.isbn));
    if (!book) return {};
    const borrowers = Map.groupBy(openLoans(world, book), ({ student }) => student);
    return {
      book: recordOf(world, book),
      students: [...borrowers].map(([student, loans]) => {
        const { gradeName, className } = classInfo(world, student);
        const { id: studentId, name } = student;
        return { student: { studentId, name, gradeName, className }, borrowRecordIds: loans.map((loan) => loan.id) };
      }),
    };
  }),

  staffRoute('put', `${PATH}/return`, ({ world, body }) => {
    const { borrowRecordIds, classId } = read(body, {
      borrowRecordIds: optional(list('借阅记录', id('借阅记录'))),
      classId: optional(id('班级')),
    });
    const { loans } = library(world);
    const chosen = classId ? loansOf(world, classId) : loans.filter((loan) => borrowRecordIds?.includes(loan.id));
    const open = chosen.filter(isLent);
    if (open.length === 0) return refuse(400, '图书已归还');
    for (const loan of open) loan.returnTime = world.now().unix();
  }),

  staffRoute('post', `${PATH}/borrowings/return-reminders`, ({ world, body }) => {
    findClass(world, read(body, { classId: id('班级') }).classId);
  }),

  staffRoute('get', `${PATH}/borrowings/by-books`, ({ world, query }) => {
    const ids = new Set(withStatus(library(world).loans, query).map(({ bookId }) => bookId));
    const books = library(world).books.filter(({ bookId }) => ids.has(bookId));
    return { books: pageOf(books, query, 10).list.map(briefOf) };
  }),

  staffRoute('get', `${PATH}/borrowings/by-students`, ({ world, query }) => {
    const filters = read(query, {
      borrowStatus: oneOf('状态', [0, 1, 4]),
      classId: id('班级'),
      timeRange: optional(id('时间'), 0),
      categoryId: optional(id('分类'), 0),
    });
    const { days } = timeRanges.find((range) => range.id === filters.timeRange) ?? {};
    const start = days ? world.now().subtract(days, 'day').unix() : 0;
    const { books } = library(world);
    const isFound = ({ bookId, borrowTime }: Loan) =>
      borrowTime >= start &&
      (!filters.categoryId || books.find((book) => book.bookId === bookId)?.categoryIds.includes(filters.categoryId));
    const ofClass = loansOf(world, filters.classId).filter(isFound);
    const counted = filters.borrowStatus === 4 ? ofClass : withStatus(ofClass, query);
    const students = [...Map.groupBy(counted, ({ student }) => student)].map(([student, loans]) => {
      const { id: studentId, name: studentName, avatar } = student;
      const studentStatus = school(world).students.has(studentId) ? 0 : 1;
      return { studentId, studentName, avatar, studentStatus, borrowNum: loans.length };
    });
    return { students: students.sort((one, other) => other.borrowNum - one.borrowNum) };
  }),

  route('get', `${PATH}/borrowings/students/:studentId`, (call) => {
    const { world, query } = call;
    const own = library(world).loans.filter(({ student }) => student.id === Number(call.params.studentId));
    const student = own[0]?.student ?? findStudent(world, call.params.studentId);
    if (!maySee(call, student)) return refuse(403, '只能查看自己的孩子');
    const loans = withStatus(own, query);
    const rows = newestFirst(loans).flatMap((loan) => {
      const book = library(world).books.find(({ bookId }) => bookId === loan.bookId);
      return book ? [{ ...briefOf(book), ...timesOf(loan), borrowRecordId: loan.id }] : [];
    });
    return { books: pageOf(rows, query, 10).list };
  }),

  staffRoute('get', `${PATH}/:id/borrowings/students`, ({ world, params, query }) => {
    const loans = withStatus(library(world).loans, query).filter(({ bookId }) => bookId === Number(params.id));
    const rows = newestFirst(loans).map(({ student, ...loan }) => {
      const { id: studentId, name: studentName, avatar } = student;
      const { gradeName, className } = classInfo(world, student);
      return { studentId, studentName, avatar, gradeName, className, ...timesOf(loan) };
    });
    return { students: pageOf(rows, query, 10).list };
  }),
];

/** Filters loans by the query: 0 still lent, 1 returned. */
const withStatus = (loans: Loan[], query: object) => {
  const { borrowStatus } = read(query, { borrowStatus: oneOf('状态', [0, 1]) });
  return loans.filter((loan) => isLent(loan) === (borrowStatus === 0));
};

const loansOf = (world: World, classId: number) =>
  library(world).loans.filter(({ student }) => student.classId === classId);

const newestFirst = (loans: Loan[]) =>
  loans.toSorted((one, other) => other.borrowTime - one.borrowTime || other.id - one.id);

const timesOf = ({ borrowTime, returnTime }: Pick<Loan, 'borrowTime' | 'returnTime'>) => ({
  borrowTime: String(borrowTime),
  returnTime: String(returnTime),
});
