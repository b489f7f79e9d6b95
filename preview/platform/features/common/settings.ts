import { number, read } from '../../core/fields.ts';
import { route } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';
import { chosenChild } from '../../school/family.ts';
import { teachersOf } from '../../school/school.ts';

/** The school's settings by code. */
export const settings = perWorld(
  () =>
    new Map([
      // "1": notices wait for review.
      [6, '1'],
      // "1": those who scan the code of the school, or of a class, wait for review.
      [19, '1'],
      [20, '1'],
      // For whom the video service is opened: 1 all, 2 chosen parents, 3 children, 4 free access.
      [26, '2'],
      // "1": the video service is free.
      [60, '0'],
    ]),
);

export const settingRoutes = [
  route('get', '/v1/contact/institution/config', ({ world, query }) => ({
    value: settings(world).get(read(query, { code: number('设置项') }).code) ?? '',
  })),

  route('get', '/v1/contact/institution/user/relation', ({ world, user }) => {
    const classId = chosenChild(world, user)?.classId ?? 0;
    const teachers = teachersOf(world, classId);
    return { data: { relationTeacher: teachers.map(({ id, name }) => ({ id, name })) } };
  }),

  route('get', '/v1/contact/config/adver-rules', () => ({
    toponAppId: 'preview-app',
    toponAppKey: 'preview-key',
    status: 1,
    ruleList: [6, 7, 18, 19, 26, 28].map((position) => ({
      postion: position,
      isOpen: 1,
      spaceId: `space-${position}`,
      sceneId: `scene-${position}`,
    })),
  })),
];
