import { refreshNative } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import type { OrderNumbers } from '#/store/usePaymentStore';
import { addNewMember } from './newMembers';

/** Two pages may have had one order paid. */
const told = new Set<string>();

/** What a family has bought shows elsewhere too, whichever page has had it paid. */
export function tellOfPurchase({ orderId }: OrderNumbers, { hasMembership }: { hasMembership: boolean }) {
  if (told.has(String(orderId))) return;
  told.add(String(orderId));
  void reportTask('open_vip');
  refreshNative('tavrelBabyOpen');
  if (hasMembership) addNewMember();
}
