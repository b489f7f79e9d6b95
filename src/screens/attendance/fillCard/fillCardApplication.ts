/*
 * Turns a fill-card from the server into the general application shape: facts, picture, flow and
 * the one action open to the viewer. The flow has two steps, the applicant and then whoever
 * withdrew the card or is its approver.
 */
import { kinds } from '#/screens/attendance/applications/applicationStatus';
import type { Application, Viewer } from '#/screens/attendance/applications/detail/application';
import type { FillCardDetail } from '#/screens/attendance/requests/fillCard';
import { isStaffMember, isUser } from '#/store/userStore';
import { filterWeekday } from '#/utils/dates';

const WITHDRAWN = 2;
const REFUSED = 3;

/** A fill-card as one user sees it. */
export function fillCardApplication(card: FillCardDetail, user: Viewer): Application {
  const { id, status } = card;
  // Undefined for a null or empty list. `join` renders undefined parts as nothing, so the class
  // name becomes an empty string.
  const firstClass = card.classList?.[0];
  return {
    id,
    type: kinds.fillCard,
    status,
    username: card.name,
    className: [firstClass?.gradeName, firstClass?.className].join(''),
    avatar: card.applicantUserAvatar,
    facts: [
      ['申请时间：', card.createTime],
      ['补卡班次：', `${card.signDate}（${filterWeekday(card.weekday)}）${card.signTime}`],
      ['补卡原因：', card.reason],
      ...(status === REFUSED ? [['不通过的原因：', card.rejectReason || '无'] as const] : []),
    ],
    picture: card.imgUrl ?? '',
    monthCount: card.monthCount,
    flow: [
      { avator: card.applicantUserAvatar, state: -1, name: card.createUserName, bizId: card.createUserId },
      status === WITHDRAWN
        ? { avator: card.revokeUserAvatar, state: status, name: card.revokeUserName, bizId: card.revokeUserId }
        : { avator: card.auditUserAvatar, state: status, name: card.auditUserName, bizId: card.auditUserId },
    ],
    action: actionFor(card, user),
  };
}

/**
 * The order matters: a card that isn't pending offers nothing, and its creator is tested before
 * its approver. If 402 is both, the result is "withdraw". An approver for whom somebody else
 * applied gets no action, so nobody decides on their own card.
 */
function actionFor(card: FillCardDetail, user: Viewer) {
  if (card.status !== 0) return undefined;
  if (isUser(card.createUserId)(user)) return 'withdraw';
  return isStaffMember(card.auditUserId)(user) && !isUser(card.applicantUserId)(user) ? 'decide' : undefined;
}
