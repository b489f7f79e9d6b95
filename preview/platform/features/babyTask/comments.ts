import { moment } from '../../core/calendar.ts';
import { id, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { authorOf } from '../../school/authors.ts';
import type { Author } from '../../school/records.ts';
import { school } from '../../school/school.ts';
import { babyTasks } from './babyTasks.ts';
import { findCheckIn } from './checkIns.ts';
import type { Comment } from './records.ts';

export const taskCommentRoutes = [
  route('get', '/v1/interaction/familyTask/comment/list', (call) => ({
    data: {
      commentList: pageOf(commentsOn(call, call.query), call.query, 10).list.map((one) =>
        describeComment(call.world, one),
      ),
    },
  })),

  route('post', '/v1/interaction/familyTask/comment', (call) => {
    const { content, replayId } = read(call.body, {
      content: text('评论内容', 40),
      replayId: optional(id('评论'), 0),
    });
    const { comments, nextId } = babyTasks(call.world);
    const answered = commentsOn(call, call.body).find((one) => one.id === replayId);
    if (replayId && !answered) refuse(404, '该评论已删除');
    const comment: Comment = {
      id: nextId(),
      checkInId: findCheckIn(call, call.body).id,
      author: authorOf(call),
      content,
      time: call.world.now().unix(),
      answered,
    };
    comments.unshift(comment);
    return { id: comment.id };
  }),

  staffRoute('post', '/v1/interaction/familyTask/comment/del', (call) => {
    const { commentId } = read(call.body, { commentId: id('评论') });
    const found = commentsOn(call, call.body).find((one) => one.id === commentId) ?? refuse(404, '该评论已删除');
    const { comments } = babyTasks(call.world);
    comments.splice(comments.indexOf(found), 1);
  }),
];

/** The comments on the check-in that a query or a body names, newest first. */
function commentsOn(asker: Asker, source: unknown) {
  const checkIn = findCheckIn(asker, source);
  return babyTasks(asker.world).comments.filter(({ checkInId }) => checkInId === checkIn.id);
}

function describeComment(world: World, { id, author, content, time, answered }: Comment) {
  const answeredPerson = answered && personOf(world, answered.author);
  return {
    id,
    ...personOf(world, author),
    createTime: moment(time).format('YYYY-MM-DD HH:mm'),
    content,
    ...(answeredPerson && {
      replayUserName: answeredPerson.userName,
      replayUserRole: answeredPerson.userRole,
      replayStudentName: answeredPerson.studentName,
      replayRelation: answeredPerson.relation,
    }),
  };
}

/** The person who wrote a comment. In comments the `userRole` of a parent is 3. */
function personOf(world: World, author: Author) {
  const { staff, parents, students } = school(world);
  if ('staffId' in author) {
    const member = staff.get(author.staffId);
    const { title: userName = '', avatar = '' } = member ?? {};
    return { userRole: 2, userName, avatar, studentName: '', relation: 0 };
  }
  const { name: userName = '', avatar = '' } = parents.get(author.parentId) ?? {};
  const student = students.get(author.studentId);
  const relation = student?.family.find(({ parentId }) => parentId === author.parentId)?.relation ?? 0;
  return { userRole: 3, userName, avatar, studentName: student?.name ?? '', relation };
}
