import { refreshNative } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import type { OrderNumbers } from '#/store/usePaymentStore';
import { addNewMember } from './newMembers';

/** The ids of the orders that were already reported: two pages may report the same one. */
const reported = new Set<string>();

type Bought = { hasVideo: boolean; hasMembership: boolean };

/** Tells the host, and the other pages, what a family has bought. */
export function reportPurchase({ orderId }: OrderNumbers, { hasVideo, hasMembership }: Bought) {
  if (reported.has(String(orderId))) return;
  reported.add(String(orderId));
  void reportTask('open_vip');
  if (hasVideo) refreshNative('tavrelBabyOpen');
  if (hasMembership) addNewMember();
}
