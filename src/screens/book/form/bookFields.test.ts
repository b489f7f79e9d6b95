import { expect, test } from 'vitest';
import { blankBook, bodyOf, fieldsOf, problemOf, typedStock } from './bookFields';

const book = { ...blankBook, title: '小熊', author: '林', summary: '故事', cover: ['cover.png'] };

test.each([
  [{ title: ' ' }, '请输入书名'],
  [{ author: '', cover: [] }, '请输入作者'],
  [{ summary: '' }, '请输入介绍'],
  [{ stock: '0', cover: [] }, '请输入正确的库存数'],
  [{ stock: '', cover: [] }, '请上传封面!'],
  [{ stock: '' }, undefined],
])('a new book with %o: %s', (fields, problem) => {
  expect(problemOf({ ...book, ...fields }, false)).toBe(problem);
});

test.each([
  ['3', '库存只能是增加'],
  ['', '库存只能是增加'],
  ['5', undefined],
  ['8', undefined],
])('a stock of five changed to "%s": %s', (stock, problem) => {
  expect(problemOf({ ...book, minimumStock: 5, stock }, true)).toBe(problem);
});

test.each([
  ['05', ''],
  ['00', ''],
  ['0', '0'],
  ['50', '50'],
  ['5x', '5'],
])('typing "%s" into the stock field gives "%s"', (typed, left) => {
  expect(typedStock(typed)).toBe(left);
});

test('a stored book is saved unchanged, even if the URLs of its pictures contain commas', () => {
  const [cover, first, second] = ['https://a.cn/1.png?size=w_100,h_100', 'https://a.cn/2,1.png', 'https://a.cn/3.png'];
  const stored = {
    ...{ bookId: '7', title: '小熊', author: '林', isbn: '9787532150120', summary: '故事', coverImageUrl: cover },
    ...{
      summaryImageUrl: `${first},${second}`,
      stockQuantity: 3,
      status: 0,
      audioFlag: 0,
      videoFlag: 0,
      guideContent: '',
    },
    categories: [{ id: 4, name: '科学认知' }],
  };
  expect(bodyOf(fieldsOf(stored))).toEqual({
    ...{ title: '小熊', author: '林', isbn: '9787532150120', coverImageUrl: cover, summary: '故事' },
    ...{ summaryImageUrls: [first, second], stockQuantity: 3, categoryIds: [4] },
  });
});
