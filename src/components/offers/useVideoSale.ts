import { useRef, useState } from 'react';
import { useParentPayment } from '#/components/payment/useParentPayment';
import { useRequest } from '#/components/requests/useRequest';
import { toast } from '#/kit';
import type { VipMemberInfo } from '#/services/requests/member';
import {
  type BabyOnlineParent,
  getBabyLineParent,
  getParenJointPackageList,
  type ParentVideoPackage,
  parentOrderCreate,
} from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import type { OrderNumbers } from '#/store/usePaymentStore';
import { userStore } from '#/store/userStore';
import { openedFor, payBy } from '#/utils/codeTables';
import { jointWarning, membershipWarning, videoWarning } from './familyWarnings';
import { reportPurchase } from './reportPurchase';
import { hasChoiceOfPeople, isForParents, openUserOf, videoPrice } from './videoSale';

type Options = {
  /** Returns whether a package is sold here; all are by default. */
  sells?: (one: ParentVideoPackage) => boolean;
  /** The way to pay that is chosen at first. */
  payMethod?: number;
  onPaid?: () => void;
  /** Opens the order's page, also after a failed payment: the user can pay there. */
  showOrder: (order: OrderNumbers) => void;
  /** Called if nobody is chosen: shows the user where to choose people. */
  showPeople?: () => void;
};

export type VideoSale = ReturnType<typeof useVideoSale>;

/** Sells the live video, alone or with the membership. */
export function useVideoSale({ sells = () => true, payMethod: first = payBy.weChat, ...options }: Options) {
  const buyer = userStore();
  const offer = useRequest(getParenJointPackageList, []);
  const family = useRequest(getBabyLineParent, []);
  const [packageId, setPackageId] = useState<Id>();
  const [payMethod, choosePayAway] = useState(first);
  /** The ticked people, with their data at that time. */
  const [ticked, setTicked] = useState<BabyOnlineParent[]>([]);

  const packages = (offer.data?.list ?? []).filter(sells);
  const current = packages.find(({ id }) => id === packageId) ?? packages[0];
  const isJoint = current?.isJoint === 1;
  const chargeType = offer.data?.serviceType ?? openedFor.parents;
  const people = family.data ?? [];
  // Without people who have left the family meanwhile.
  const chosen = ticked.filter(({ id }) => people.some((person) => person.id === id));
  const openUser = openUserOf(
    chargeType,
    isJoint,
    buyer,
    chosen.map(({ id }) => id),
  );
  const hasChoice = hasChoiceOfPeople(chargeType, isJoint, buyer);

  /** The order whose page has opened after a failed payment. If the money arrives after all, the page needn't open again. */
  const unpaidOrder = useRef<Id>(undefined);
  const { pay } = useParentPayment({
    onPaid(order) {
      reportPurchase(order, { hasVideo: true, hasMembership: isJoint });
      options.onPaid?.();
      if (order.orderId === unpaidOrder.current) toast.middle('支付成功');
      else options.showOrder(order);
    },
    onUnpaid(order) {
      toast.middle('支付失败');
      unpaidOrder.current = order.orderId;
      options.showOrder(order);
    },
  });

  return {
    offer,
    packages,
    current,
    choosePackage(one: ParentVideoPackage) {
      setPackageId(one.id);
      if (one.isJoint === 1) choosePayAway(payBy.alipay); // it can renew the membership automatically
    },
    payMethod,
    choosePayAway,
    family,
    openUser,
    /** The child's name, if the service is bought for the child: a parent may have several children. */
    child: offer.data && !isForParents(chargeType) ? buyer.studentName : undefined,
    /** Missing if the user can't choose the people. */
    togglePerson: hasChoice
      ? (person: BabyOnlineParent) => {
          const others = chosen.filter(({ id }) => id !== person.id);
          setTicked(others.length < chosen.length ? others : [...others, person]);
        }
      : undefined,
    /** Returns whether everything is chosen, and tells the user what is missing. */
    isReady() {
      // Only the offer says whether people have to be chosen.
      if (offer.data && openUser.length === 0) {
        toast.middle('请选择开通人员');
        options.showPeople?.();
        return false;
      }
      if (!current?.packageId) toast.middle('请选择套餐');
      return Boolean(current?.packageId);
    },
    /** `shown`: until when the buyer or the child already has the services, if the page says so where nobody can miss it. */
    buy(shown?: Pick<VipMemberInfo, 'serviceEndDate' | 'babyOnlineSvcEndDate'>) {
      if (!current) return;
      unpaidOrder.current = undefined;
      const price = videoPrice(current);
      const order = { packageId: current.packageId, payMethod, openUser, chargeType };
      const withMembership = {
        month: current.duration,
        remark: '宝贝在线联合下单备注',
        vipPackageId: current.vipPackage?.packageId ?? '',
        amount: price,
      };
      // Sorted, so that it is the same purchase in whatever order the people were ticked.
      const contents = { packageId: current.packageId, openUser: [...openUser].sort(), chargeType };
      const seen = hasChoice ? chosen : shown && openUser.map((id) => ({ id, expireTime: shown.babyOnlineSvcEndDate }));
      const video = videoWarning({ openUser, chargeType }, buyer, seen);
      const getWarning = isJoint ? jointWarning(video, membershipWarning(buyer, shown?.serviceEndDate)) : video;
      const purchase = { contents, price, payMethod, getWarning };
      void pay(purchase, () => parentOrderCreate(isJoint ? { ...order, ...withMembership } : order, current.isJoint));
    },
  };
}
