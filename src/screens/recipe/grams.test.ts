import { expect, it } from 'vitest';
import { firstGramProblem, gramProblem, withGrams } from './grams';

const wrong = '用量格式有误';

it.each([
  ['12', '', ''],
  ['0.5', '', ''],
  ['12.25', '', ''],
  ['12.125', wrong, ''],
  ['1.2345', wrong, ''],
  ['0', wrong, wrong],
  ['007', wrong, wrong],
  ['.5', wrong, wrong],
  ['1.', wrong, wrong],
  ['', wrong, wrong],
  ['0.0', '用量必须大于0', '用量必须大于0'],
  ['1234567', '用量不能大于6位数', '用量不能大于6位数'],
])('the check of an amount of %j grams', (text, twoDecimals, fourDecimals) => {
  expect([gramProblem(text, 2) ?? '', gramProblem(text, 4) ?? '']).toEqual([twoDecimals, fourDecimals]);
});

it('names the first ingredient with an invalid amount', () => {
  const all = [
    { name: '大米', grams: '50' },
    { name: '鸡蛋', grams: '0.00' },
    { name: '花生', grams: '' },
  ];
  expect(firstGramProblem(all, 2)).toBe('鸡蛋用量必须大于0');
  expect(firstGramProblem(all.slice(0, 1), 2)).toBeUndefined();
});

it('recalculates the nutrition of a dish only if the values of all its ingredients are known', () => {
  const rice = { ingredientId: 1, ingredientName: '大米', amount: 50, diet: { energy: 346 } };
  const egg = { ingredientId: 2, ingredientName: '鸡蛋', amount: 10 };
  const dish = { id: 1, dishName: '炒饭', dishNutrition: { energy: 200 } };
  expect(withGrams({ ...dish, ingredientList: [rice] }, ['100'])).toMatchObject({
    ingredientList: [{ amount: 100 }],
    dishNutrition: { energy: 346 },
  });
  expect(withGrams({ ...dish, ingredientList: [rice, egg] }, ['100', '20']).dishNutrition).toEqual({ energy: 200 });
});
