import { useState } from 'react';
import { useRequest } from '#/components/requests/useRequest';
import { type AddressRecord, getAddressList } from '#/screens/common/requests';
import type { CartProduct } from '#/screens/hardware/requests/cart';
import { calculatePrice, type Delivery, getDeliveryCompany } from '#/screens/hardware/requests/orders';
import { totalOf } from '#/screens/hardware/totalOf';
import type { Id } from '#/services/serviceAddresses';
import { EXPRESS, FETCHED, firstDelivery, ruleFor } from './deliveryRule';

/** Stands for the carrier where there is none. */
export const NO_CARRIER = '无';

/** Where products go, how they travel, and what all that costs: each answer belongs to the choice that it was asked for. */
export function useShipment(products: readonly CartProduct[]) {
  const [rule] = useState(() => ruleFor(products));
  const [delivery, setDelivery] = useState(() => firstDelivery(rule));
  const [chosenCarrier, chooseCarrier] = useState<string>();
  const isFetched = delivery.delivery_pay_type === FETCHED;

  const book = useRequest(getAddressList, [{ page: 1, per_page: 50 }]);
  /** Missing until the user has been to the address book, "" for none. */
  const [addressId, setAddressId] = useState<Id>();
  const address = book.data?.find(({ id, is_default }) =>
    addressId === undefined ? is_default === 1 : String(id) === String(addressId),
  );

  /** Nobody is asked for an address that is about to appear. */
  const isFindingAddress = book.data === undefined && !book.hasFailed;

  const carriers = useRequest(getDeliveryCompany, [{ ...delivery, delivery_type: delivery.delivery_type || EXPRESS }]);
  const names = carriers.data;
  const carrier = names && (names.find((name) => name === chosenCarrier) ?? names[0] ?? NO_CARRIER);

  const order = {
    products: products.map(({ product_id, quantity }) => ({ product_id, quantity })),
    address_id: address?.id,
    ...delivery,
    delivery_company: carrier ?? '',
  };
  const hasGoal = isFetched || address !== undefined;
  const fees = useRequest(calculatePrice, [order], { when: hasGoal && carrier !== undefined });
  const lacksAddress = !hasGoal && !isFindingAddress;
  const amount = lacksAddress ? undefined : fees.data?.orderAmount;
  const total = totalOf(products);
  return {
    rule,
    delivery,
    chooseDelivery(next: Delivery) {
      setDelivery(next);
      chooseCarrier(undefined);
    },
    address,
    isFindingAddress,
    /** The school doesn't fetch the products, and has still to say where they go: nobody knows the fees before. */
    lacksAddress,
    chooseAddress: (next?: AddressRecord) => setAddressId(next?.id ?? ''),
    carriers,
    carrier,
    chooseCarrier,
    fees,
    /** What the products cost by themselves. */
    total,
    /** What all of it costs; missing until that is known. */
    amount,
    /** Whether it still does: the freight may have changed. Where a product has, the shop answers the order with its new price. */
    async hasAmount() {
      const now = await fees.reload();
      return now !== undefined && (now.orderAmount === amount || Number(now.productFee) !== Number(total));
    },
  };
}

export type Shipment = ReturnType<typeof useShipment>;
