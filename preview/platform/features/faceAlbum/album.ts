import { userIdOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { parentRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { describeAuthor } from '../../school/authors.ts';
import { chosenChild } from '../../school/family.ts';
import type { Student } from '../../school/records.ts';
import { ownFaceOf } from '../face/faces.ts';
import { classMoments } from '../moments/moments.ts';
import type { ClassMoment } from '../moments/records.ts';

const PAGE = 10;

export const albumRoutes = [
  /** The class moments that show a parent's child, which needs the child's registered face, and the parent's own moments. */
  parentRoute('get', '/v1/archives/actions/student-garden-actions', ({ world, user, query }) => {
    const child = chosenChild(world, user);
    if (!child) return { actionsInfo: [] };
    const hasFace = ownFaceOf(world, `child ${child.id}`) !== undefined;
    const isListed = ({ author, media, status }: ClassMoment) =>
      'parentId' in author && author.studentId === child.id
        ? author.parentId === userIdOf(user)
        : hasFace && status === 1 && media.some(({ studentIds }) => studentIds.includes(child.id));
    const found = classMoments(world).moments.filter((one) => one.classId === child.classId && isListed(one));
    const start = found.findIndex(({ id }) => id === Number(query.lastId)) + 1;
    return { actionsInfo: found.slice(start, start + PAGE).map((one) => activityOf(world, one, child.id)) };
  }),
];

/** The pictures that show a child. Without its registered face there are none. */
export function photosOf(world: World, { id, classId }: Student) {
  if (ownFaceOf(world, `child ${id}`) === undefined) return [];
  return classMoments(world)
    .moments.filter((one) => one.classId === classId && one.status === 1)
    .flatMap(({ media }) => media.filter(({ type, studentIds }) => type === 1 && studentIds.includes(id)));
}

/** A class moment as the growth archives show it. The child's pictures are marked as recommended. */
export function activityOf(world: World, { id, title, content, time, author, media }: ClassMoment, studentId: number) {
  const { name, avatar } = describeAuthor(world, author);
  return {
    actionId: id,
    title,
    textContent: content,
    createTime: moment(time).format('YYYY-MM-DD HH:mm'),
    publisherName: name,
    publisherAvatar: avatar,
    actionMedia: media.map(({ studentIds, ...one }) => ({ ...one, recommend: studentIds.includes(studentId) ? 1 : 0 })),
  };
}
