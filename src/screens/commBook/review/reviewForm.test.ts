import { expect, test } from 'vitest';
import { blankReview, bodyOf, formOf } from './reviewForm';

test('an edited review keeps the ratings that were not changed, and sends none for items that were never rated', () => {
  const items = [
    { code: 11, name: '自己吃饭', score: 3 },
    { code: 12, name: '按时午睡', score: 5 },
    { code: 13, name: '喜欢听故事', score: null },
  ];
  const stored = { content: '吃饭香', imgs: ['a.jpg', 'b.jpg'], behave_list: items, is_review: 1, status: 1 };
  const form = { ...blankReview, ...formOf([stored]), scores: { 11: 4 } };
  expect(bodyOf(form, form.items)).toEqual({
    behave: { 11: 4, 12: 5 },
    imgs: 'a.jpg,b.jpg',
    temp_id: '',
    content: '吃饭香',
  });
  expect(bodyOf(blankReview, items).imgs).toBe('');
  expect(formOf([{ ...stored, is_review: 0 }]), 'there is nothing to correct').toBeUndefined();
});
