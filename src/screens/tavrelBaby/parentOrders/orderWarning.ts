import { jointWarning, membershipWarning, orderedVideoWarning } from '#/components/offers/familyWarnings';
import { UNKNOWN } from '#/components/payment/consent';
import type { GetWarning } from '#/components/payment/usePayment';
import { classWarning } from '#/screens/tavrelBaby/classWarning';
import { getGradeClassList } from '#/services/requests/school';
import { getParentOrderDetail, type VideoServiceOrder } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, type UserState } from '#/store/userStore';
import { isForChildren, isJoint, isMembership } from './parentOrder';

/** What the people of an unpaid order already have by now: the order may have been made half an hour ago. */
export const orderWarning =
  (orderId: Id, user: UserState): GetWarning =>
  async () => {
    const order = await getParentOrderDetail({ orderId });
    if (isStaff(user)) return isMembership(order) ? undefined : schoolWarning(order);
    const membership = membershipWarning(user);
    if (isMembership(order)) return membership();
    const video = orderedVideoWarning({ openUser: peopleOf(order), chargeType: order.chargeType }, user);
    return (isJoint(order) ? jointWarning(video, membership) : video)();
  };

/** For staff. An order contains the names of the children's classes but not their ids, so these are looked up first. */
async function schoolWarning(order: VideoServiceOrder) {
  const names = new Set((order.openRecord ?? [order.studentInfo]).map((child) => child?.className));
  const { children: grades } = await getGradeClassList(true);
  const classIds = (grades ?? []).flatMap((grade) =>
    (grade.children ?? [])
      .filter(({ name }) => names.has(name) || names.has(`${grade.name}-${name}`))
      .map(({ id }) => id),
  );
  if (classIds.length < names.size) return UNKNOWN; // a class has another name now, or doesn't exist any more
  return classWarning({ classIds, people: peopleOf(order), isForChildren: isForChildren(order) })();
}

const peopleOf = (order: VideoServiceOrder): Id[] =>
  order.openRecord
    ? order.openRecord.flatMap(({ studentId, parentList }) =>
        isForChildren(order) ? studentId : (parentList ?? []).map(({ userId }) => userId),
      )
    : (order.openUser ?? []).map(({ userId }) => userId);
