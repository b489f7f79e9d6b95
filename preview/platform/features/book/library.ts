import { refuse } from '../../core/reply.ts';
import { richText } from '../../core/richText.ts';
import type { Asker } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { soundOf } from '../../media/sound.ts';
import { storeObject } from '../../storage/store.ts';
import { catalogue, categories, OTHER } from './catalogue.ts';
import type { Book, CatalogueTitle, Title } from './records.ts';
import { makeLibrary } from './seeds.ts';

/** The path of the library's API. */
export const PATH = '/v1/interaction/picture-books';

export const library = perWorld(makeLibrary);

/** A book that isn't in the library has the id "0" in the API. */
export const findBook = (world: World, id: number | string) =>
  library(world).books.find(({ bookId }) => bookId === Number(id)) ?? refuse(404, '该图书不存在或已删除');

export const findByIsbn = (world: World, isbn: string) =>
  isbn ? library(world).books.find((book) => book.isbn === isbn) : undefined;

export const isLent = ({ returnTime }: { returnTime: number }) => returnTime === 0;

/** The loans of a book that haven't been returned. */
export const openLoans = (world: World, { bookId }: Pick<Book, 'bookId'>) =>
  library(world).loans.filter((loan) => loan.bookId === bookId && isLent(loan));

export const copiesLeft = (world: World, book: Book) => book.stockQuantity - openLoans(world, book).length;

/** Staff see all books, families only those that are on the shelves. */
export const booksFor = ({ world, user }: Asker) =>
  library(world).books.filter(({ status }) => status === 0 || user.app === 'teacher');

export function addBook(world: World, title: Title, stockQuantity: number) {
  const { books, nextBookId } = library(world);
  books.unshift({ ...title, categoryIds: categoriesOf(title), bookId: nextBookId(), stockQuantity, status: 0 });
}

/** Every book needs a category, because the app shows books by category. */
export const categoriesOf = ({ categoryIds }: Pick<Title, 'categoryIds'>) =>
  categoryIds.length > 0 ? categoryIds : [OTHER];

export const knownTitle = (world: World, isbn: string) => catalogue(world).find((title) => title.isbn === isbn);

/** A book as lists show it. */
export const briefOf = ({ bookId, title, author, coverImageUrl }: Book) => ({
  bookId: String(bookId),
  title,
  author,
  coverImageUrl,
});

/** The whole record of a book, or of a title that the library lacks. */
export function recordOf(world: World, book: Book | CatalogueTitle) {
  const { isbn, title, author, coverImageUrl, summary, summaryImageUrls, categoryIds } = book;
  const { tracks = [], film, guide = '' } = knownTitle(world, isbn) ?? {};
  const isInLibrary = 'bookId' in book;
  return {
    bookId: isInLibrary ? String(book.bookId) : '0',
    ...{ isbn, title, author, coverImageUrl, summary },
    summaryImageUrl: summaryImageUrls.join(','),
    stockQuantity: isInLibrary ? book.stockQuantity : 0,
    remainStockQuantity: isInLibrary ? copiesLeft(world, book) : 0,
    status: isInLibrary ? book.status : 0,
    categories: categories.filter(({ id }) => categoryIds.includes(id)).map(({ id, name }) => ({ id, name })),
    audioList: tracks.map((name, index) => ({ name, url: recordingUrl(world, index) })),
    videoList: film ? [{ url: `${world.mediaUrl}/production/films/${film}.mp4` }] : [],
    audioFlag: tracks.length > 0 ? 1 : 0,
    videoFlag: film ? 1 : 0,
    guideContent: guide && richText(guide, world.mediaUrl, world.now()),
  };
}

const melodies = ['1 2 3 1 | 3 4 5-', '5_6_5_4_ 3 1 | 1 5, 1-', '5 3 3- | 4 2 2-'];
const recordings = new Map<number, Buffer>();

function recordingUrl(world: World, index: number) {
  const file = recordings.get(index) ?? soundOf(melodies[index] ?? '1', 80);
  recordings.set(index, file);
  return storeObject(world, `/stories/${index + 1}.wav`, file, 'audio/wav');
}
