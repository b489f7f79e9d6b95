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
  const [mayShow, setMayShow] = useState(false);
  const [shown, setShown] = useState<VipCoupon[]>();

  const checkLastExpiry = useEffectEvent(async () => {
    const lastExpiry = await userStorage(user).getItem(user.userId);
    setMayShow(!lastExpiry || dayOf(lastExpiry) !== today());
  });
  useEffect(() => {
    checkLastExpiry().catch(() => {}); // if reading fails, no coupons are shown
  }, []);

  const show = useEffectEvent((issued: VipCoupon[]) => {
    if (shown) return;
    setShown(issued);
    const [first] = issued;
    if (first)
      void userStorage(user)
        .setItem(user.userId, first.endTime)
        .catch(() => {});
  });
  useEffect(() => {
    if (mayShow && coupons) show(coupons);
  }, [mayShow, coupons]);
  return shown ?? [];
}
