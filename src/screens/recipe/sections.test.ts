import { expect, it } from 'vitest';
import { addSection, changeSection, defaultSectionValue, dishesOf, mergeSameMeal } from './sections';

const dish = (id: number, mealName: string, mealSort: number) => ({ id, dishName: `菜${id}`, mealName, mealSort });

it('groups dishes by meal, in the order in which the meals first appear', () => {
  const sections = mergeSameMeal([dish(1, '午餐', 3), dish(2, '早餐', 1), dish(3, '午餐', 9)]);
  expect(sections).toMatchObject([
    { sectionId: 1, mealName: '午餐', mealSort: 3, dishList: [{ id: 1 }, { id: 3 }] },
    { sectionId: 2, mealName: '早餐', mealSort: 1, dishList: [{ id: 2 }] },
  ]);
  expect(mergeSameMeal(dishesOf(sections))).toMatchObject(sections.map(({ mealSort }) => ({ mealSort })));
});

it('gives dishes the new name of their meal when the meal is renamed', () => {
  const [lunch] = changeSection(mergeSameMeal([dish(1, '午餐', 3)]), 1, () => ({ mealName: '午饭' }));
  expect(dishesOf(lunch ? [lunch] : [])).toMatchObject([{ mealName: '午饭', mealSort: 3 }]);
});

it('numbers a new meal after the last one, and serves it last', () => {
  expect(addSection(defaultSectionValue).at(-1)).toMatchObject({ mealName: '新餐段6', mealSort: 6 });
  expect(addSection(defaultSectionValue.slice(0, 4)).at(-1)).toMatchObject({ mealName: '新餐段5' });
  expect(addSection([])).toMatchObject([{ sectionId: 1, mealName: '新餐段1' }]);
  expect(addSection(mergeSameMeal([dish(1, '晚餐', 5)])).at(-1)).toMatchObject({ sectionId: 2, mealSort: 6 });
});
