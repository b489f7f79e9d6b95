import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { lendingRoutes } from './lending.ts';
import { packageRoutes } from './packages.ts';
import { shelfRoutes } from './shelves.ts';

export const book: Feature = {
  home: [
    { title: '绘本馆', icon: 'books', link: stackLink('BookStack'), for: 'teacher' },
    { title: '绘本馆', icon: 'books', link: stackLink('BookStack', 'ParentsIndexScreen'), for: 'parent' },
  ],
  walk: {
    BookStack: {
      AudioPlayer: { params: { bookId: 1 } },
      BookCreateScreen: { params: { isbn: '9787532150120' } },
      BookDetailScreen: { params: { bookId: 1, type: 'detail' } },
      BookListByCategoryScreen: { params: { categoryId: 3 } },
      BookListByMediaTypeScreen: { params: { type: 1 } },
      BookListByStudentScreen: { params: { studentId: 511, borrowStatus: 0 } },
      BookScanScreen: { params: { type: 'create' } },
      ParentsIndexScreen: { as: 'parent' },
      RecordListByBookScreen: { as: 'parent' },
      StudentListByBookScreen: { params: { bookId: 1, borrowStatus: 1 } },
    },
  },
  api: [shelfRoutes, lendingRoutes, packageRoutes],
};
