import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { enrolled, familyHasAccount } from '../../school/school.ts';
import { catalogue } from './catalogue.ts';
import type { Book, Loan } from './records.ts';

/**
 * A new school has no books. In others there are loans of the last months: every fourth child has a book at home, and so does
 * every child whose family has an account.
 */
export function makeLibrary(world: World) {
  const size = { empty: 0, large: 300 }[world.scene ?? ''] ?? 60;
  const titles = catalogue(world).slice(0, size);
  const books = titles.map(({ ageCategory, tracks, film, guide, ...title }, index): Book => {
    const random = randomFrom('book', title.isbn);
    return { ...title, bookId: index + 1, stockQuantity: random.between(1, 4), status: index === 59 ? 1 : 0 };
  });
  const loans: Loan[] = [];
  const nextLoanId = counter(1);
  if (books.length > 0) {
    for (const student of enrolled(world)) {
      const random = randomFrom('book', student.id);
      const lend = (daysAgo: number, days: number) => {
        const { bookId } = random.pick(books);
        const borrowTime = world.now().subtract(daysAgo, 'day').hour(16).minute(random.below(60));
        const returnTime = days > 0 ? borrowTime.add(days, 'day').unix() : 0;
        return { id: nextLoanId(), bookId, student, borrowTime: borrowTime.unix(), returnTime };
      };
      for (let count = random.below(6); count > 0; count--) loans.push(lend(random.between(15, 100), 7));
      if (!random.chance(0.25) && !familyHasAccount(world, student.family)) continue;
      const loan = lend(random.between(1, 12), 0);
      const lentCopies = loans.filter(({ bookId, returnTime }) => bookId === loan.bookId && returnTime === 0);
      const { stockQuantity = 0, status } = books.find(({ bookId }) => bookId === loan.bookId) ?? {};
      if (lentCopies.length < stockQuantity && status === 0) loans.push(loan);
    }
  }
  return { books, loans, nextBookId: counter(1001), nextLoanId };
}
