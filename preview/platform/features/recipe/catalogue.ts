/*
 * Holds the tables of ingredients and dishes and derives from them the lists that the recipe
 * routes serve. Types and entries get their ids from their place in the tables, and dishes find
 * their ingredients by name. Nutrients are stored for 100 g, scaled to the grams of a line by
 * `times`, and added up by `sumOf`, which serves both a dish and a whole day. The type lists and
 * the ingredients are built once on loading, the dishes on each call of `makeDishes`.
 */
import type { Dish, DishLine, Ingredient, Nutrients } from './records.ts';

/** The nutrients that the platform counts, in the order in which they are shown. */
export const standard = [
  ['energy', '能量', 'kcal'],
  ['protein', '蛋白质', 'g'],
  ['fat', '脂肪', 'g'],
  ['carbohydrate', '碳水化合物', 'g'],
  ['calcium', '钙', 'mg'],
  ['iron', '铁', 'mg'],
  ['zinc', '锌', 'mg'],
  ['vitaminC', '维生素C', 'mg'],
].map(([nutritionCode = '', nutritionName, unit], index) => ({ id: index + 1, nutritionCode, nutritionName, unit }));

/** The nutrients in 100 g, in the order above; null if unknown. */
const ingredientTable: Record<string, Record<string, (number | null)[]>> = {
  谷薯类: {
    大米: [346, 7.4, 0.8, 77.9, 13, 2.3, 1.7, 0],
    小米: [361, 9, 3.1, 75.1, 41, 5.1, 1.87, 0],
    面粉: [362, 11.2, 1.5, 73.6, 31, 3.5, 1.64, 0],
    面条: [286, 8.3, 0.7, 61.9, 11, 3.6, 1.43, null],
    燕麦: [377, 15, 6.7, 66.9, 186, 7, 2.59, null],
    玉米: [112, 4, 1.2, 22.8, null, 1.1, 0.9, 16],
    红薯: [61, 0.7, 0.2, 15.3, 18, 0.2, 0.16, 4],
    土豆: [81, 2.6, 0.2, 17.8, 7, 0.4, 0.3, 14],
  },
  蔬菜类: {
    胡萝卜: [39, 1, 0.2, 8.8, 32, 1, 0.23, 13],
    西兰花: [27, 3.5, 0.6, 3.7, 50, 0.9, 0.46, 56],
    番茄: [15, 0.9, 0.2, 3.3, 4, 0.2, 0.12, 14],
    菠菜: [28, 2.6, 0.3, 4.5, 66, 2.9, 0.85, 32],
    小白菜: [14, 1.4, 0.3, 2.4, 117, 1.3, 0.23, 64],
    黄瓜: [16, 0.8, 0.2, 2.9, 24, 0.5, 0.18, 9],
    冬瓜: [10, 0.3, 0.2, 2.4, 12, 0.1, 0.1, 16],
    南瓜: [23, 0.7, 0.1, 5.3, 16, 0.4, 0.14, 8],
    白萝卜: [16, 0.7, 0.1, 4, 47, 0.2, 0.14, 19],
    香菇: [26, 2.2, 0.3, 5.2, 2, 0.3, 0.66, 1],
    木耳: [27, 1.5, 0.2, 6, 34, 5.5, 0.53, 1],
  },
  水果类: {
    苹果: [53, 0.4, 0.2, 13.7, 4, 0.3, 0.04, 3],
    香蕉: [93, 1.4, 0.2, 22, 7, 0.4, 0.18, 8],
    梨: [51, 0.3, 0.1, 13.1, 7, 0.4, 0.1, 5],
    橙子: [48, 0.8, 0.2, 11.1, 20, 0.4, 0.14, 33],
    火龙果: [55, 1.1, 0.2, 13.3, 7, 0.3, 0.29, 3],
  },
  畜禽类: {
    猪瘦肉: [143, 20.3, 6.2, 1.5, 6, 3, 2.99, 0],
    猪肝: [126, 19.2, 4.7, 1.8, 6, 23.2, 3.68, 20],
    牛肉: [106, 20.2, 2.3, 1.2, 9, 2.8, 3.71, 0],
    鸡肉: [145, 20.3, 6.7, 0.9, 13, 0.9, 1.46, null],
    鸭肉: [240, 15.5, 19.7, 0.2, 6, 2.2, 1.33, null],
  },
  水产类: {
    鲈鱼: [105, 18.6, 3.4, 0, 138, 2, 2.83, null],
    鳕鱼: [88, 20.4, 0.5, 0.5, 42, 0.5, 0.86, null],
    虾仁: [48, 10.4, 0.7, 0, 555, 11, 3.82, null],
  },
  蛋奶类: {
    鸡蛋: [139, 13.1, 8.6, 2.4, 56, 1.6, 0.89, null],
    牛奶: [65, 3.3, 3.6, 4.9, 107, 0.3, 0.28, 1],
    酸奶: [86, 2.8, 2.6, 12.9, 128, 0.3, 0.43, 1],
  },
  豆类坚果: {
    豆腐: [84, 6.6, 5.3, 3.4, 78, 1.2, 0.57, null],
    黄豆: [390, 35, 16, 34.2, 191, 8.2, 3.34, null],
    红豆: [324, 20.2, 0.6, 63.4, 74, 7.4, 2.2, 0],
    花生: [574, 24.8, 44.3, 21.7, 39, 2.1, 2.5, 2],
  },
  油盐调味: {
    植物油: [899, 0, 99.9, 0, 9, 1.1, 0.75, 0],
    白糖: [400, 0, 0, 99.9, 20, 0.6, 0.06, null],
  },
};

/** The ingredients of each dish for one child, in grams. */
const dishTable: Record<string, Record<string, Record<string, number>>> = {
  主食: {
    米饭: { 大米: 50 },
    二米饭: { 大米: 40, 小米: 10 },
    红薯饭: { 大米: 40, 红薯: 25 },
    小米粥: { 小米: 20, 大米: 10 },
    南瓜粥: { 大米: 25, 南瓜: 20 },
    番茄鸡蛋面: { 面条: 50, 番茄: 30, 鸡蛋: 25, 植物油: 2 },
    香菇鸡丝粥: { 大米: 30, 香菇: 8, 鸡肉: 15 },
    扬州炒饭: { 大米: 50, 鸡蛋: 15, 胡萝卜: 10, 玉米: 10, 虾仁: 8, 植物油: 3 },
  },
  点心: {
    奶香小馒头: { 面粉: 30, 牛奶: 15, 白糖: 2 },
    鲜肉包: { 面粉: 35, 猪瘦肉: 15, 植物油: 1 },
    红豆包: { 面粉: 30, 红豆: 12, 白糖: 3 },
    玉米发糕: { 面粉: 25, 玉米: 10, 鸡蛋: 8, 白糖: 3 },
    蒸南瓜: { 南瓜: 60 },
    燕麦饼干: { 燕麦: 15, 面粉: 8, 鸡蛋: 5, 白糖: 3 },
  },
  荤菜: {
    番茄炒蛋: { 番茄: 50, 鸡蛋: 35, 植物油: 3 },
    土豆烧牛肉: { 牛肉: 30, 土豆: 40, 胡萝卜: 10, 植物油: 3 },
    香菇蒸鸡: { 鸡肉: 40, 香菇: 10, 植物油: 1 },
    清蒸鲈鱼: { 鲈鱼: 50, 植物油: 2 },
    虾仁滑蛋: { 虾仁: 20, 鸡蛋: 30, 植物油: 3 },
    萝卜烧鸭: { 鸭肉: 35, 白萝卜: 40, 植物油: 2 },
    木耳肉片: { 猪瘦肉: 30, 木耳: 12, 黄瓜: 20, 植物油: 3 },
    香煎鳕鱼: { 鳕鱼: 45, 植物油: 3 },
    玉米肉丁: { 猪瘦肉: 25, 玉米: 30, 胡萝卜: 10, 植物油: 3 },
  },
  素菜: {
    清炒西兰花: { 西兰花: 60, 植物油: 2 },
    蒜蓉菠菜: { 菠菜: 60, 植物油: 2 },
    香菇小白菜: { 小白菜: 60, 香菇: 8, 植物油: 2 },
    家常豆腐: { 豆腐: 50, 胡萝卜: 8, 植物油: 2 },
    胡萝卜土豆丝: { 土豆: 45, 胡萝卜: 12, 植物油: 2 },
  },
  汤羹: {
    番茄蛋花汤: { 番茄: 20, 鸡蛋: 10 },
    冬瓜虾仁汤: { 冬瓜: 30, 虾仁: 6 },
    菠菜猪肝汤: { 菠菜: 20, 猪肝: 8 },
    白萝卜豆腐汤: { 白萝卜: 25, 豆腐: 15 },
  },
  水果: {
    苹果片: { 苹果: 80 },
    香蕉段: { 香蕉: 70 },
    雪梨块: { 梨: 80 },
    橙子瓣: { 橙子: 80 },
    火龙果丁: { 火龙果: 70 },
  },
  饮品: {
    牛奶: { 牛奶: 150 },
    酸奶: { 酸奶: 100 },
    现磨豆浆: { 黄豆: 12, 白糖: 3 },
  },
};

/**
 * Ids follow the order of the keys, starting at 1, so a type put in the middle of a table shifts
 * the ids of those after it, and with them the ids of their entries.
 */
const typesOf = (table: object) => Object.keys(table).map((name, index) => ({ id: index + 1, name }));
export const ingredientTypes = typesOf(ingredientTable);
export const dishTypes = typesOf(dishTable).map(({ id, name }) => ({ id, typeName: name }));

/**
 * The id joins the type and the place in it: 西兰花 is second in type 2 and gets 202. A type must
 * stay below 100 entries, or its ids would run into those of the next type. The values are matched
 * to the nutrients by position, so the columns of the table must keep the order of `standard`.
 */
export const ingredients: Ingredient[] = ingredientTypes.flatMap(({ id: typeId, name: type }) =>
  Object.entries(ingredientTable[type] ?? {}).map(([name, values], index) => ({
    ...{ id: typeId * 100 + index + 1, name, typeId },
    diet: Object.fromEntries(standard.map(({ nutritionCode }, index) => [nutritionCode, values[index] ?? null])),
  })),
);

/**
 * Each call gives new dishes and lines, so a caller may add to its list without touching
 * another's. The `diet` objects are still those of `ingredients` and must not be changed in place.
 */
export const makeDishes = (): Dish[] =>
  dishTypes.flatMap(({ id: dishTypeId, typeName }) =>
    Object.entries(dishTable[typeName] ?? {}).map(([dishName, grams], index) => {
      const ingredientList = Object.entries(grams).flatMap(([name, amount]) => {
        const found = ingredients.find((one) => one.name === name);
        // A name that the ingredient table lacks drops out of the dish without an error, so both
        // tables must spell it alike.
        return found ? [{ ingredientId: found.id, id: found.id, ingredientName: name, amount, diet: found.diet }] : [];
      });
      // Numbered like the ingredients, so 红薯饭, third in type 1, is 103. A dish and an ingredient
      // can have the same id.
      const id = dishTypeId * 100 + index + 1;
      return { id, dishName, dishTypeId, ingredientList, dishNutrition: nutritionOf(ingredientList) };
    }),
  );

/**
 * Divides by 100 because `diet` is for 100 g. For 红薯饭, 40 g of rice give 138.4 kcal and 25 g of
 * sweet potato 15.25, together 153.65.
 */
export const nutritionOf = (lines: DishLine[]) => sumOf(lines.map(({ diet, amount }) => times(diet, amount / 100)));

/**
 * An unknown amount counts as 0 from here on, so a sum can be lower than the true value but is
 * never null.
 */
const times = (diet: Nutrients, share: number): Nutrients =>
  Object.fromEntries(Object.entries(diet).map(([code, value]) => [code, (value ?? 0) * share]));

/**
 * Goes through `standard` and not through the given codes: the result has all eight nutrients,
 * even for an empty list, and other codes are left out. Rounding to two decimals comes after
 * adding, so that small amounts are not lost one by one.
 */
export const sumOf = (all: Nutrients[]): Nutrients =>
  Object.fromEntries(
    standard.map(({ nutritionCode: code }) => [
      code,
      Math.round(all.reduce((sum, values) => sum + (values[code] ?? 0), 0) * 100) / 100,
    ]),
  );
