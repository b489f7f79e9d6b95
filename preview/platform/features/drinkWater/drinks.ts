import { moment } from '../../core/calendar.ts';
import { randomFrom } from '../../core/random.ts';
import { perWorld, type World } from '../../core/world.ts';
import type { Student } from '../../school/records.ts';
import { enrolled } from '../../school/school.ts';
import { schoolTimeAgo } from '../../school/schoolTime.ts';
import type { Binding, Drink } from './records.ts';

/** Most children have had a cup for two months. */
export const cups = perWorld((world) => {
  const since = schoolTimeAgo(world, 60).unix();
  const list = enrolled(world)
    .filter(({ id }) => randomFrom('cup', id).chance(0.8))
    .map((student): Binding => ({ studentId: student.id, cupNo: `CUP-${student.id}`, since }));
  return { list };
});

/** Drinks that were sent, by journeys for example. */
export const sentDrinks = perWorld((): { list: (Drink & { studentId: number })[] } => ({ list: [] }));

export const cupOf = (world: World, { id }: Student) =>
  cups(world).list.find(({ studentId, until }) => studentId === id && until === undefined);

/** What a child has drunk on a day, "YYYY-MM-DD": what was sent, and random drinks on school days, as long as it had a cup. */
export function drinksOf(world: World, { id }: Student, date: string): Drink[] {
  const day = moment(date);
  const random = randomFrom('water', id, date);
  const isSchoolDay = day.day() % 6 > 0;
  const randomDrinks = Array.from({ length: isSchoolDay ? random.below(7) : 0 }, () => ({
    drinkingAmount: random.between(6, 20) * 10,
    drinkingTime: day.hour(random.between(8, 15)).minute(random.below(60)).unix(),
  }));
  const childCups = cups(world).list.filter(({ studentId }) => studentId === id);
  const hadCup = ({ drinkingTime }: Drink) =>
    childCups.some(({ since, until = world.now().unix() }) => since <= drinkingTime && drinkingTime < until);
  const sentThatDay = sentDrinks(world).list.filter(
    ({ studentId, drinkingTime }) => studentId === id && moment(drinkingTime).format('YYYY-MM-DD') === date,
  );
  return [
    ...randomDrinks.filter(hadCup),
    ...sentThatDay.map(({ drinkingAmount, drinkingTime }) => ({ drinkingAmount, drinkingTime })),
  ].sort((one, other) => one.drinkingTime - other.drinkingTime);
}

/** How often and how much. */
export const totalOf = (drinks: Drink[]) => ({
  drinkingTimes: drinks.length,
  drinkingAmount: drinks.reduce((sum, { drinkingAmount }) => sum + drinkingAmount, 0),
});
