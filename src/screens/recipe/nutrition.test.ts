import { expect, it } from 'vitest';
import { calculateAllNutrition, calculateNutrition } from './nutrition';
import type { NutritionValues } from './requests/cookbooks';

const day = (...dishes: (NutritionValues | undefined)[]) => [
  { sectionId: 1, mealSort: 1, mealName: '午餐', dishList: [] },
  ...dishes.map((dishNutrition, id) => ({
    ...{ sectionId: id + 2, mealSort: 2, mealName: '晚餐' },
    dishList: [{ id, dishName: '米饭', dishNutrition }],
  })),
];

it.each<[string, (NutritionValues | undefined)[], NutritionValues]>([
  ['nothing', [], {}],
  ['one dish as it is', [{ iron: 1.234 }, undefined], { iron: 1.234 }],
  ['several rounded', [{ iron: 1.234 }, { iron: 2.345, zinc: 1 }], { iron: 3.58, zinc: 1 }],
  ['1.005 rounded up to 1.01', [{ iron: 1 }, { iron: 0.005 }], { iron: 1.01 }],
  ['unknown values as 0', [{ iron: null, zinc: null }, { iron: 2 }], { iron: 2 }],
])('the nutrition of a day adds up: %s', (_, dishes, total) => {
  expect(calculateAllNutrition(day(...dishes))).toEqual(total);
});

it('the nutrition of a dish is the sum of its ingredients, by their grams', () => {
  const parts = [
    { amount: '50', diet: { p: 200, q: 10 } },
    { amount: 200, diet: { p: 100, q: 3.333 } },
    { amount: 30 },
  ];
  expect(calculateNutrition(parts)).toEqual({ p: 300, q: 11.67 });
  expect(calculateNutrition([{ amount: '0.5', diet: { p: 3 } }])).toEqual({ p: 0.015 });
});
