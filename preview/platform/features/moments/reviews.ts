/*
 * Lets reviewers publish or reject waiting moments and comments, and lists what still waits in the
 * shape of the approval feature's items. Both routes pass their ids to `decide`, which changes the
 * status of the rows that `classMoments` holds for the world. `waitingMoments` and
 * `waitingComments` filter the same rows by status 2, so a decided row leaves their results
 * without further bookkeeping.
 */
import { id, list, oneOf, read } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { reviewerRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { describeAuthor } from '../../school/authors.ts';
import type { Author } from '../../school/records.ts';
import type { ReviewItem } from '../approval/records.ts';
import { classMoments } from './moments.ts';
import type { Status } from './records.ts';

/** The school's decisions on moments and comments, before families see them. */
export const momentReviewRoutes = [
  reviewerRoute('put', '/v1/moments/review', ({ world, body }) => {
    const { momentId, status } = read(body, { momentId: list('动态', id('动态')), status: decision });
    decide('动态', classMoments(world).moments, momentId, status);
  }),
  reviewerRoute('put', '/v1/moment/comments/review', ({ world, body }) => {
    const { commentId, status } = read(body, { commentId: list('评论', id('评论')), status: decision });
    decide('评论', classMoments(world).comments, commentId, status);
  }),
];

const decision = oneOf('审核结果', [1, 2]);

/** Checks all of them before it changes the first. */
function decide(kind: string, all: { id: number; status: Status }[], ids: number[], decided: number) {
  const found = ids.map((one) => all.find((row) => row.id === one) ?? refuse(404, `该${kind}不存在或已删除`));
  // A decided row can't be decided again. If one row has status 2 and another 1, the request is
  // refused and the first row stays at 2.
  if (found.some(({ status }) => status !== 2)) refuse(400, `部分${kind}已经审核过，请刷新后重试`);
  // The request's 2 means rejected, but a row's 2 means waiting, so a decision of 2 is stored as
  // 3.
  for (const row of found) row.status = decided === 1 ? 1 : 3;
}

export const waitingMoments = (world: World): ReviewItem[] =>
  classMoments(world)
    .moments.filter(({ status }) => status === 2)
    .map(({ id: bizId, title, content, time, author, media }) => {
      // Recordings are left out, and so are sizes and the children's ids: the summary carries just
      // the type, address and poster of each item.
      const visibleMedia = media.filter(({ type }) => type !== 3).map(({ type, url, cover }) => ({ type, url, cover }));
      return {
        ...waitingFields,
        bizId,
        title,
        time,
        abstract: JSON.stringify({ ...authorFields(world, author), content, media: visibleMedia }),
      };
    });

export const waitingComments = (world: World): ReviewItem[] => {
  const { moments, comments } = classMoments(world);
  return comments
    .filter(({ status }) => status === 2)
    .flatMap(({ id: bizId, momentId, content, time, author }) => {
      const moment = moments.find((one) => one.id === momentId);
      // A comment whose moment is gone is left out, because the summary needs the moment's text
      // and author.
      if (!moment) return [];
      const abstract = {
        ...{ momentId, commentContent: content, momentContent: moment.content },
        ...authorFields(world, author),
        momentUserName: describeAuthor(world, moment.author).name,
        momentImage: moment.media[0]?.url ?? '',
      };
      return { ...waitingFields, bizId, title: content, time, abstract: JSON.stringify(abstract) };
    });
};

/**
 * This status belongs to the review item and stays 1, although the rows themselves are at 2.
 */
const waitingFields = { status: 1, remark: '' };

function authorFields(world: World, author: Author) {
  const { name: userName, avatar } = describeAuthor(world, author);
  return { userName, avatar };
}
