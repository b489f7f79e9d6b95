import { type PersonKey, userIdOf, userKeyOf } from '../../core/account.ts';
import { randomFrom } from '../../core/random.ts';
import { perWorld, type World } from '../../core/world.ts';
import { accountsOf } from '../../school/accounts.ts';
import { tasksOf } from './taskTable.ts';

/** Red flowers that someone has earned with a task. */
type Earning = {
  earner: PersonKey;
  taskId: string;
  taskName: string;
  point: number;
  /** Unix seconds. */
  time: number;
  /** The day for which a sign-in counts, "YYYY-MM-DD". */
  signedDay?: string;
};

/** All earnings, newest last. People with an account begin with those of two months. */
export const earnings = perWorld((world): Earning[] => {
  if (world.scene === 'empty') return [];
  return accountsOf(world)
    .flatMap((user) => {
      const random = randomFrom('point', userIdOf(user));
      const tasks = tasksOf(user.app).filter(({ taskId, daily }) => daily && !taskId.startsWith('sign'));
      return Array.from({ length: 24 }, () => {
        const { taskId, title, score } = random.pick(tasks);
        const time = world
          .now()
          .subtract(random.between(1, 60), 'day')
          .hour(random.between(7, 21))
          .minute(random.below(60));
        return { earner: userKeyOf(user), taskId, taskName: title, point: score, time: time.unix() };
      });
    })
    .sort((a, b) => a.time - b.time);
});

export const earnedBy = (world: World, people: PersonKey[]) =>
  earnings(world).filter(({ earner }) => people.includes(earner));

export const sum = (list: { point: number }[]) => list.reduce((total, { point }) => total + point, 0);
