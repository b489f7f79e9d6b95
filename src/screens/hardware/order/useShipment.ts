import { useState } from 'react';
import { latestOf } from '#/components/requests/checkUnchanged';
import { isSame } from '#/components/requests/mergeChanges';
import { useRequest } from '#/components/requests/useRequest';
import { type AddressRecord, getAddressList } from '#/screens/common/requests';
import type { CartProduct } from '#/screens/hardware/requests/cart';
import { calculatePrice, type Delivery, getDeliveryCompany } from '#/screens/hardware/requests/orders';
import { totalOf } from '#/screens/hardware/totalOf';
import type { Id } from '#/services/serviceAddresses';
import { defaultDelivery, EXPRESS, PICKUP, ruleFor } from './deliveryRule';

/** The value of `carrier` if there is none. */
export const NO_CARRIER = '无';

/**
 * The address, the delivery and the costs of an order. The costs always belong to the current choice: a late answer for an
 * older one is ignored.
 */
export function useShipment(products: readonly CartProduct[]) {
  const [rule] = useState(() => ruleFor(products));
  const [delivery, setDelivery] = useState(() => defaultDelivery(rule));
  const [chosenCarrier, chooseCarrier] = useState<string>();
  const isPickup = delivery.delivery_pay_type === PICKUP;

  const addresses = useRequest(getAddressList, [{ page: 1, per_page: 50 }]);
  /** undefined until the user has used the address book; "" if no address is chosen there. */
  const [addressId, setAddressId] = useState<Id>();
  const chosenOf = (all: readonly AddressRecord[]) =>
    all.find(({ id, is_default }) => (addressId === undefined ? is_default === 1 : String(id) === String(addressId)));
  const address = addresses.data && chosenOf(addresses.data);

  /** The addresses are still loading: the user isn't asked for one yet. */
  const isLoadingAddress = addresses.data === undefined && !addresses.hasFailed;

  const carriers = useRequest(getDeliveryCompany, [{ ...delivery, delivery_type: delivery.delivery_type || EXPRESS }]);
  const names = carriers.data;
  const carrier = names && (names.find((name) => name === chosenCarrier) ?? names[0] ?? NO_CARRIER);

  const order = {
    products: products.map(({ product_id, quantity }) => ({ product_id, quantity })),
    address_id: address?.id,
    ...delivery,
    delivery_company: carrier ?? '',
  };
  const hasDestination = isPickup || address !== undefined;
  const fees = useRequest(calculatePrice, [order], { when: hasDestination && carrier !== undefined });
  const isAddressMissing = !hasDestination && !isLoadingAddress;
  const amount = isAddressMissing ? undefined : fees.data?.orderAmount;
  const total = totalOf(products);
  return {
    rule,
    delivery,
    chooseDelivery(next: Delivery) {
      setDelivery(next);
      chooseCarrier(undefined);
    },
    address,
    isLoadingAddress,
    /** The order needs an address, but has none yet. Until then the fees are unknown. */
    isAddressMissing,
    chooseAddress: (next?: AddressRecord) => setAddressId(next?.id ?? ''),
    carriers,
    carrier,
    chooseCarrier,
    fees,
    /** The price of the products, without fees. */
    total,
    /** The amount of the whole order; undefined until it is known. */
    amount,
    /**
     * Loads the address and the fees again. Returns a message if the address or the freight has changed since the user saw it.
     * Ignores a changed product price, since the shop reports that when the order is created.
     */
    async getChange() {
      const loadingFees = fees.reload(); // together with the address, so that the user doesn't wait longer
      if (!isPickup) {
        const latest = chosenOf(await latestOf(addresses.reload));
        if (!isSame(shownPartOf(latest), shownPartOf(address))) return '收货地址已变化，请确认后再提交';
      }
      const { orderAmount, productFee } = await latestOf(() => loadingFees);
      const hasNewPrice = Number(productFee) !== Number(total);
      if (orderAmount !== amount && !hasNewPrice) return '订单金额已变化，请确认后再提交';
    },
  };
}

export type Shipment = ReturnType<typeof useShipment>;

/** What the order's page shows of an address. */
const shownPartOf = (one?: AddressRecord) =>
  one && [one.id, one.province_name, one.city_name, one.district_name, one.address, one.name, one.mobile];
