import type { BookCategory, BookForm, PictureBook } from '#/screens/book/requests/books';
import { addressesIn } from '#/utils/address';

/** What the form holds. */
export type BookFields = Pick<PictureBook, 'title' | 'author' | 'isbn' | 'summary'> & {
  /** Addresses; there is one cover. */
  cover: string[];
  photos: string[];
  /** As it is typed. */
  stock: string;
  /** What the library has already: it only grows. */
  leastStock: number;
  categories: BookCategory[];
};

export const blankBook: BookFields = {
  title: '',
  author: '',
  isbn: '',
  summary: '',
  cover: [],
  photos: [],
  stock: '1',
  leastStock: 1,
  categories: [],
};

export function fieldsOf(book: PictureBook): BookFields {
  const { title, author, isbn, summary, coverImageUrl, summaryImageUrl, categories } = book;
  const stock = book.stockQuantity || 1;
  return {
    title: title ?? '',
    author: author ?? '',
    isbn: isbn ?? '',
    summary: summary ?? '',
    cover: coverImageUrl ? [coverImageUrl] : [],
    photos: addressesIn(summaryImageUrl),
    stock: String(stock),
    leastStock: stock,
    categories: categories ?? [],
  };
}

export const bodyOf = ({ cover, photos, stock, categories, leastStock: _, ...texts }: BookFields): BookForm => ({
  title: texts.title,
  author: texts.author,
  isbn: texts.isbn,
  coverImageUrl: cover[0] ?? '',
  summary: texts.summary,
  summaryImageUrls: photos,
  stockQuantity: stock && Number(stock),
  categoryIds: categories.map(({ id }) => id),
});

/** What keeps the book from being saved, in words for the user. */
export function problemOf({ title, author, summary, stock, leastStock, cover }: BookFields, isEdit: boolean) {
  if (!title.trim()) return '请输入书名';
  if (!author.trim()) return '请输入作者';
  if (!summary.trim()) return '请输入介绍';
  if (stock && Number(stock) < 1) return '请输入正确的库存数';
  if (cover.length === 0) return '请上传封面!';
  return isEdit && Number(stock) < leastStock ? '库存只能是增加' : undefined;
}

/** What stands in the stock's field after someone has typed there. */
export const typedStock = (text: string) => text.replace(/\D+/, '').replace(/^0+\d+$/, '');
