import { refreshNative } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import type { OrderNumbers } from '#/store/usePaymentStore';
import { addNewMember } from './newMembers';

/** Two pages may have had one order paid. */
const told = new Set<string>();

type Bought = { hasVideo: boolean; hasMembership: boolean };

/** What a family has bought shows elsewhere too, whichever page has had it paid. */
export function tellOfPurchase({ orderId }: OrderNumbers, { hasVideo, hasMembership }: Bought) {
  if (told.has(String(orderId))) return;
  told.add(String(orderId));
  void reportTask('open_vip');
  if (hasVideo) refreshNative('tavrelBabyOpen');
  if (hasMembership) addNewMember();
}
