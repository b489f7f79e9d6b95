import { oneOf, optional, read, text } from '../../core/fields.ts';
import { adminRoute, route } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';

/** The red-flower activity. Despite its name, `activityStartTime` is the time until which users can join, as text. */
const activity = perWorld(() => ({ periodName: '', activityStartTime: '', isBegin: 0 }));

export const activityRoutes = [
  route('get', '/app/v1/point/activitys-detail', ({ world }) => activity(world)),

  // In reality the makers of the app start and end it.
  adminRoute('put', '/app/v1/point/activitys-detail', ({ world, body }) => {
    const fields = {
      periodName: optional(text('期数', 20), ''),
      activityStartTime: optional(text('截止时间', 20), ''),
      isBegin: oneOf('状态', [0, 1]),
    };
    Object.assign(activity(world), read(body, fields));
  }),
];
