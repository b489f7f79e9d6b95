import type { BookCategory, BookForm, PictureBook } from '#/screens/book/requests/books';
import { addressesIn } from '#/utils/address';

export type BookFields = Pick<PictureBook, 'title' | 'author' | 'isbn' | 'summary'> & {
  /** URLs; there is one cover at most. */
  cover: string[];
  photos: string[];
  /** As it is typed. */
  stock: string;
  /** How many copies the library has: the stock can only be increased. */
  minimumStock: number;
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
  minimumStock: 1,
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
    minimumStock: stock,
    categories: categories ?? [],
  };
}

export const bodyOf = ({ cover, photos, stock, categories, minimumStock: _, ...texts }: BookFields): BookForm => ({
  title: texts.title,
  author: texts.author,
  isbn: texts.isbn,
  coverImageUrl: cover[0] ?? '',
  summary: texts.summary,
  summaryImageUrls: photos,
  stockQuantity: stock && Number(stock),
  categoryIds: categories.map(({ id }) => id),
});

/** Returns an error message, or undefined if the book can be saved. */
export function problemOf({ title, author, summary, stock, minimumStock, cover }: BookFields, isEdit: boolean) {
  if (!title.trim()) return '请输入书名';
  if (!author.trim()) return '请输入作者';
  if (!summary.trim()) return '请输入介绍';
  if (stock && Number(stock) < 1) return '请输入正确的库存数';
  if (cover.length === 0) return '请上传封面!';
  return isEdit && Number(stock) < minimumStock ? '库存只能是增加' : undefined;
}

/** Cleans what is typed into the field for the stock. */
export const typedStock = (text: string) => text.replace(/\D+/, '').replace(/^0+\d+$/, '');
