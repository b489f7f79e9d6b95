import { membershipNews, videoNews } from '#/components/offers/news';
import type { News } from '#/components/payment/usePayment';
import { classRows } from '#/components/school/useGradeClasses';
import { classNews } from '#/screens/tavrelBaby/classNews';
import { getGradeClassList } from '#/services/requests/common';
import { getParentOrderDetail, type VideoServiceOrder } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, type UserState } from '#/store/userStore';
import { isForChildren, isMembership } from './parentOrder';

/** What those have by now for whom an order was made, which may have waited for half an hour. */
export const orderNews =
  (orderId: Id, user: UserState): News =>
  async () => {
    const order = await getParentOrderDetail({ orderId });
    if (isMembership(order)) return isStaff(user) ? undefined : membershipNews(user)();
    const openUser = peopleOf(order);
    if (!isStaff(user)) return videoNews({ openUser, chargeType: order.chargeType }, user)();

    // An order names the classes of its children, and not their ids.
    const names = new Set((order.openRecord ?? [order.studentInfo]).map(({ className }) => className));
    const rows = classRows(await getGradeClassList(true));
    const classIds = rows.filter(
      ({ className }) => names.has(className) || names.has(className.split('-').at(-1) ?? ''),
    );
    return classNews({
      classIds: classIds.map(({ classId }) => classId),
      people: openUser,
      isForChildren: isForChildren(order),
    })();
  };

const peopleOf = (order: VideoServiceOrder): Id[] =>
  order.openRecord
    ? order.openRecord.flatMap(({ studentId, parentList }) =>
        isForChildren(order) ? studentId : (parentList ?? []).map(({ userId }) => userId),
      )
    : (order.openUser ?? []).map(({ userId }) => userId);
