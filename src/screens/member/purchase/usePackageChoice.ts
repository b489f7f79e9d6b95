import { useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { getMemberConfig, getPackage, postVipIssue } from '#/screens/member/requests/packages';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { useTime } from '#/services/useTime';
import { payBy } from '#/utils/codeTables';
import { lastExpiry, offeredMethods, offeredPackages } from './packages';

type Options = {
  /** What analytics calls the page. */
  page: '会员中心页面' | '会员开通页面';
  /** How many packages are offered at most. */
  maxCount?: number;
};

export type PackageChoice = ReturnType<typeof usePackageChoice>;

/**
 * The membership that the user is about to buy. The chosen package stays chosen when packages and coupons reload, as long as it
 * is offered.
 */
export function usePackageChoice({ page, maxCount }: Options) {
  const packages = useRequest(getPackage, []);
  const coupons = useRequest(postVipIssue, []);
  const gifts = useRequest(getMemberConfig, []);
  const expiry = useTime((now) => lastExpiry(coupons.data ?? [], now));
  const [choice, setChoice] = useState<{ packageId: Id; payMethod: number }>();

  const offered = coupons.data ? offeredPackages(packages.data ?? [], coupons.data, expiry).slice(0, maxCount) : [];
  const chosen = offered.find(({ packageId }) => packageId === choice?.packageId);
  const current = chosen ?? offered[0];
  const payMethod =
    chosen && choice && offeredMethods(chosen).includes(choice.payMethod) ? choice.payMethod : payBy.alipay;

  return {
    page,
    packages,
    coupons,
    gifts,
    /** For `WaitForRequests`: each of these responses moves the content below the packages. */
    requests: [packages, coupons, gifts],
    offered,
    current,
    payMethod,
    choose(packageId: Id) {
      const name = offered.find((one) => one.packageId === packageId)?.name;
      Analytics.track('vip_type_click', { vip_package_type: name, openvip_pagename: page });
      setChoice({ packageId, payMethod: payBy.alipay });
    },
    choosePayAway: (method: number) => current && setChoice({ packageId: current.packageId, payMethod: method }),
  };
}
