import type { Account } from '../../core/account.ts';
import { randomFrom } from '../../core/random.ts';
import { perWorld, type World } from '../../core/world.ts';
import { school } from '../../school/school.ts';
import { tasksOf } from './taskTable.ts';

/** Red flowers that someone has earned with a task. */
type Earning = {
  app: Account['app'];
  userId: number;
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
  const { parents, staff } = school(world);
  const people = [
    ...[...parents.values()].map((one) => ({ ...one, app: 'parent' as const })),
    ...[...staff.values()].map((one) => ({ ...one, app: 'teacher' as const })),
  ];
  return people
    .filter(({ account }) => account)
    .flatMap(({ id, app }) => {
      const random = randomFrom('point', id);
      const tasks = tasksOf(app).filter(({ taskId, daily }) => daily && !taskId.startsWith('sign'));
      return Array.from({ length: 24 }, () => {
        const { taskId, title, score } = random.pick(tasks);
        const time = world
          .now()
          .subtract(random.between(1, 60), 'day')
          .hour(random.between(7, 21))
          .minute(random.below(60));
        return { app, userId: id, taskId, taskName: title, point: score, time: time.unix() };
      });
    })
    .sort((a, b) => a.time - b.time);
});

export const earnedBy = (world: World, app: Account['app'], userIds: number[]) =>
  earnings(world).filter((one) => one.app === app && userIds.includes(one.userId));

export const sum = (list: { point: number }[]) => list.reduce((total, { point }) => total + point, 0);
