import { id, list, number, optional, read, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, route } from '../../core/router.ts';
import { perWorld } from '../../core/world.ts';
import { authorOf } from '../../school/authors.ts';
import { maySee } from '../../school/family.ts';
import { findClass, school } from '../../school/school.ts';
import { momentSettings } from '../management/settings.ts';
import type { ClassMoment, Status } from './records.ts';
import { labels, makeMoments } from './seeds.ts';

/** All class moments of the school and their comments, newest first. */
export const classMoments = perWorld(makeMoments);

export const momentRoutes = [
  route('get', '/v1/moment/labels', () => ({ data: labels })),
  route('get', '/v1/moments/:id', (call) => {
    const found = findMoment(call, call.params.id);
    // The address of a recording has its own field name, `audioUrl`.
    const media = found.media.map(({ studentIds, url, ...one }) => ({
      ...one,
      [one.type === 3 ? 'audioUrl' : 'url']: url,
    }));
    return { ...found, media };
  }),

  // Sent by the host's own screens.
  route('post', '/v1/moments', (call) => {
    const { world } = call;
    const { classId, media, ...form } = read(call.body, {
      classId: id('班级'),
      title: optional(text('标题', 50), ''),
      content: text('内容', 1000),
      labelIds: optional(list('标签', id('标签')), []),
      media: optional(list('图片', record(file)), []),
    });
    const { moments, nextId } = classMoments(world);
    const moment: ClassMoment = {
      ...form,
      ...{ id: nextId(), classId: findClass(world, classId).id, time: world.now().unix() },
      media: media.map((one) => ({ ...one, type: one.type as 1 })),
      author: authorOf(call),
      status: statusOf(call),
    };
    moments.unshift(moment);
    return { id: moment.id };
  }),
  route('post', '/v1/moments/:id/comments', (call) => {
    const { id: momentId } = findMoment(call, call.params.id);
    const { content } = read(call.body, { content: text('评论', 200) });
    const { comments, nextId } = classMoments(call.world);
    const comment = { id: nextId(), momentId, content, time: call.world.now().unix() };
    comments.unshift({ ...comment, author: authorOf(call), status: statusOf(call) });
    return { id: comment.id };
  }),
];

const file = {
  type: number('文件类型', 1),
  url: text('文件'),
  cover: optional(text('封面'), ''),
  size: optional(number('大小'), 0),
  studentIds: optional(list('孩子', id('孩子')), []),
};

/** Returns the moment of that id; refuses a user who may not see it. */
export function findMoment(call: Asker, momentId: number | string): ClassMoment {
  const found = classMoments(call.world).moments.find((one) => one.id === Number(momentId));
  const children = [...school(call.world).students.values()];
  const isOwn =
    call.user.app === 'teacher' || children.some((child) => child.classId === found?.classId && maySee(call, child));
  return found && isOwn ? found : refuse(404, '该动态不存在或已删除');
}

/** The status of a new moment or comment. The school's settings decide whether it needs a review. */
function statusOf({ world, user }: Asker): Status {
  const { auditStaffMoment, auditParentMoment } = momentSettings(world);
  return (user.app === 'teacher' ? auditStaffMoment : auditParentMoment) ? 2 : 1;
}
