import { type Moment, mondayOf } from '../../core/calendar.ts';
import { counter } from '../../core/counter.ts';
import { randomFrom } from '../../core/random.ts';
import type { World } from '../../core/world.ts';
import { dishTypes, makeDishes, sumOf } from './catalogue.ts';
import type { Day, Dish } from './records.ts';

/** The last three weeks and this one have meals on every school day. Next week isn't planned yet. */
export function makeKitchen(world: World) {
  const dishes = makeDishes();
  if (world.scene === 'large') dishes.push(...manyDishes(dishes));
  const monday = mondayOf(world.now());
  const days = world.scene === 'empty' ? [] : [-21, -14, -7, 0].flatMap((start) => schoolDays(monday, start));
  return {
    isUse: false,
    dishes,
    days: new Map(days.map((day) => [day.format('YYYY-MM-DD'), makeDay(world, day, dishes)])),
    nextDish: counter(10_001),
  };
}

const schoolDays = (monday: Moment, start: number) =>
  Array.from({ length: 5 }, (_, index) => monday.add(start + index, 'day'));

/** The types of the dishes of each meal. */
const meals: [name: string, types: string[]][] = [
  ['早餐', ['主食', '点心', '饮品']],
  ['早点', ['水果']],
  ['午餐', ['主食', '荤菜', '素菜', '汤羹']],
  ['午点', ['水果', '点心']],
  ['晚餐', ['主食', '荤菜', '素菜']],
];

function makeDay(world: World, day: Moment, dishes: Dish[]): Day {
  const random = randomFrom('recipe', day.format('YYYY-MM-DD'));
  const dishList = meals.flatMap(([mealName, types], index) =>
    types.map((type) => {
      const typeId = dishTypes.find(({ typeName }) => typeName === type)?.id;
      const dish = random.pick(dishes.filter(({ dishTypeId, id }) => dishTypeId === typeId && id < MANY));
      return { ...structuredClone(dish), mealName, mealSort: index + 1 };
    }),
  );
  return {
    cookNutrition: sumOf(dishList.map(({ dishNutrition }) => dishNutrition)),
    cookPictureList: photos
      .slice(0, day.day() % 5)
      .map((name) => `${world.mediaUrl}/production/photos/${day.date()}/${name}.jpg`),
    dishList,
  };
}

const photos = ['green-salad', 'pot-of-food', 'cooked-rice', 'red-apple'];

const MANY = 1_000_000;

/** Five hundred dishes of the first type. */
const manyDishes = ([dish]: Dish[]) =>
  dish ? Array.from({ length: 500 }, (_, index) => ({ ...dish, id: MANY + index, dishName: `米饭${index + 1}` })) : [];
