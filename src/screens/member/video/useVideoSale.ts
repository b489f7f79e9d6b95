import { useState } from 'react';
import { useParentPayment } from '#/components/payment/useParentPayment';
import { useRequest } from '#/components/requests/useRequest';
import { alert, toast } from '#/kit';
import { refreshNative } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import {
  getBabyLineParent,
  getOpenStatus,
  getParenJointPackageList,
  getParentPay,
  parentOrderCreate,
} from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { useToday } from '#/services/useToday';
import { userStore } from '#/store/userStore';
import { isChosen, isForParents, isOpenOn, openUserOf, priceOf } from './videoSale';

/** Sells the live video, alone or with the membership. `payMethod` is the one that is chosen at first. */
export function useVideoSale({ isJoint, payMethod: first }: { isJoint: boolean; payMethod: number }) {
  const buyer = userStore();
  const offer = useRequest(getParenJointPackageList, []);
  const family = useRequest(getBabyLineParent, []);
  const [packageId, choosePackage] = useState<Id>();
  const [payMethod, choosePayAway] = useState(first);
  const [ticked, setTicked] = useState<Id[]>([]);

  const packages = (offer.data?.list ?? []).filter((one) => (one.isJoint === 1) === isJoint);
  const current = packages.find(({ id }) => id === packageId) ?? packages[0];
  const chargeType = offer.data?.serviceType ?? 2;
  const people = family.data ?? [];
  // Whoever has left the family meanwhile gets nothing.
  const chosen = ticked.filter((id) => people.some((person) => person.id === id));
  const openUser = openUserOf(chargeType, isJoint, buyer, chosen);

  // The order's own page comes with `TavrelStack`. Until then this one says what has come of it: whoever has just paid for
  // the video would take a page that isn't built for what they have bought.
  const { pay } = useParentPayment({
    onPaid() {
      reportTask('open_vip');
      refreshNative('tavrelBabyOpen');
      if (isJoint) userStore.setState({ isVip: true });
      alert({ title: '提示', content: '支付成功', actions: [{ text: '知道了' }] }); // a toast would be missed
    },
    onUnpaid: () => toast.middle('支付失败'),
  });

  return {
    offer,
    packages,
    current,
    choosePackage,
    payMethod,
    choosePayAway,
    family,
    openUser,
    /** The child's name, where it is bought for the child: a parent may have several. */
    child: offer.data && !isForParents(chargeType) ? buyer.studentName : undefined,
    /** Missing where it is not for the user to say. */
    togglePerson: isChosen(chargeType, isJoint, buyer)
      ? (id: Id) => setTicked(chosen.includes(id) ? chosen.filter((one) => one !== id) : [...chosen, id])
      : undefined,
    /** Answers false where nobody has been chosen. */
    buy() {
      if (openUser.length === 0) {
        toast.middle('请选择开通人员');
        return false;
      }
      if (!current?.packageId) {
        toast.middle('请选择套餐');
        return true;
      }
      const price = priceOf(current);
      const order = { packageId: current.packageId, payMethod, openUser, chargeType };
      const withMembership = {
        month: current.duration,
        remark: '宝贝在线联合下单备注',
        vipPackageId: current.vipPackage?.packageId ?? '',
        amount: price,
      };
      // Whoever is ticked in another order buys the same.
      const contents = { packageId: current.packageId, openUser: [...openUser].sort(), chargeType };
      void pay({ contents, price, payMethod }, () =>
        parentOrderCreate(isJoint ? { ...order, ...withMembership } : order, current.isJoint),
      );
      return true;
    },
  };
}

/** Whether parents can buy the video at all: the school may sell it itself, or have none. Until it is known they can. */
export function useVideoOffer() {
  const isSold = useRequest(getParentPay, []).data;
  const status = useRequest(getOpenStatus, [{ serviceType: 1 }]).data;
  const today = useToday();
  return isSold !== false && (!status || isOpenOn(status, today));
}
