import { useEffect, useEffectEvent, useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { postVipIssue, type VipCoupon } from '#/screens/member/requests/packages';
import { today } from '#/services/useToday';
import { userStorage } from '#/store/userStorage';
import { userStore } from '#/store/userStore';
import { dayOf } from '#/utils/dates';

/**
 * The coupons to show to the user, once each time the page opens. Empty on the day on which the coupons that were shown last
 * expire.
 */
export function useIssuedCoupons() {
  const user = userStore();
  const coupons = useRequest(postVipIssue, []).data;
  const [mayTell, setMayTell] = useState(false);
  const [told, setTold] = useState<VipCoupon[]>();

  const look = useEffectEvent(async () => {
    const lapse = await userStorage(user).getItem(user.userId);
    setMayTell(!lapse || dayOf(lapse) !== today());
  });
  useEffect(() => {
    look().catch(() => {}); // if reading fails, no coupons are shown
  }, []);

  const tell = useEffectEvent((issued: VipCoupon[]) => {
    if (told) return;
    setTold(issued);
    const [first] = issued;
    if (first)
      void userStorage(user)
        .setItem(user.userId, first.endTime)
        .catch(() => {});
  });
  useEffect(() => {
    if (mayTell && coupons) tell(coupons);
  }, [mayTell, coupons]);
  return told ?? [];
}
