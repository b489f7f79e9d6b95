import type { ClockinComment } from '#/screens/babyTask/requests/checkIns';
import type { Id } from '#/services/serviceAddresses';
import { relationsFilter } from '#/utils/codeTables';

/** Whom a new comment answers: the writer of the comment `replayId`, or the person who checked in if it is 0. */
export type ReplyTarget = { replayId: Id; name?: string };

const FAMILY = 3;

/** Such as "李沐辰妈妈". The platform may know neither the child's name nor the relation. */
export const relativeOf = ({ studentName, relation }: { studentName: string | null; relation: Id }) =>
  (studentName ?? '') + relationsFilter(relation);

/** A relative, such as "李沐辰妈妈", or a teacher's own name. */
export const writerOf = (comment: ClockinComment) =>
  comment.userRole === FAMILY ? relativeOf(comment) : comment.userName;

/** The name of the person whom a reply answers; empty if the comment is no reply. */
export function repliedToName(comment: ClockinComment) {
  const { replayUserName, replayUserRole, replayStudentName, replayRelation } = comment;
  if (!replayUserName || replayUserRole !== FAMILY) return replayUserName;
  return (replayStudentName ?? '') + (relationsFilter(replayRelation) || (replayRelation ?? '')); // some come as a word
}
