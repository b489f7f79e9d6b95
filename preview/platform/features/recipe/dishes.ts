/*
 * Lets staff browse, search and add dishes, and browse the ingredients for them. Dishes come from
 * the kitchen that the cookbook routes also use, so an added one is found by later requests in the
 * same world. The ingredients and both lists of types are fixed tables.
 */
import { id, number, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { checkPermission, staffRoute } from '../../core/router.ts';
import { dishTypes, ingredients, ingredientTypes, nutritionOf } from './catalogue.ts';
import { kitchen } from './cookbooks.ts';
import { dishLines } from './fields.ts';

const PATH = '/v1/safe/food';

/** The dishes that can be cooked, and their ingredients. */
export const dishRoutes = [
  staffRoute('get', `${PATH}/dishes/types`, () => ({ list: dishTypes })),

  staffRoute('get', `${PATH}/dishes`, ({ world, query }) => {
    const { dishType, dishName } = read(query, {
      dishType: optional(id('菜肴类型')),
      dishName: optional(text('菜肴')),
    });
    // Without a type the dish is compared with its own type, and without a name with the empty
    // text, so a missing filter lets everything through.
    const found = kitchen(world).dishes.filter(
      (dish) => dish.dishTypeId === (dishType ?? dish.dishTypeId) && dish.dishName.includes(dishName ?? ''),
    );
    return pageOf(found, query);
  }),

  staffRoute('post', `${PATH}/dishes/search`, ({ world, body }) => {
    const { name } = read(body, { name: text('菜肴') });
    // The whole name must match, unlike in the list above; no match gives an empty object and not
    // an error.
    return kitchen(world).dishes.find(({ dishName }) => dishName === name) ?? {};
  }),

  staffRoute('post', `${PATH}/dishes`, (call) => {
    checkPermission(call, 'cook_book_edit', '添加菜肴');
    const form = read(call.body, {
      dishName: text('菜肴名称', 50),
      ingredientList: dishLines,
      dishTypeId: number('菜肴类型'),
    });
    // `nextDish` is called apart from its kitchen, so it must not depend on `this`.
    const { dishes, nextDish } = kitchen(call.world);
    const ingredientList = form.ingredientList.map((line) => ({ ...line, id: line.ingredientId }));
    // Counted from the `diet` sent with the lines: 200 g at 65 kcal add 130, and a line without
    // nutrients adds nothing.
    const dish = { ...form, id: nextDish(), ingredientList, dishNutrition: nutritionOf(ingredientList) };
    dishes.push(dish);
    return { id: dish.id };
  }),

  staffRoute('get', `${PATH}/ingredients/type`, () => ({ list: ingredientTypes })),

  staffRoute('get', `${PATH}/ingredients`, ({ query }) => {
    const { ingredientType, ingredientName } = read(query, {
      ingredientType: optional(id('食材类型')),
      ingredientName: optional(text('食材')),
    });
    const found = ingredients.filter(
      ({ typeId, name }) => typeId === (ingredientType ?? typeId) && name.includes(ingredientName ?? ''),
    );
    return pageOf(found, query);
  }),
];
