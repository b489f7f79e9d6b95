import { refreshNative } from '#/services/host';
import { reportTask } from '#/services/reportTask';
import { userStore } from '#/store/userStore';

/** What a family has bought shows elsewhere too, whichever page has had it paid. */
export function tellOfPurchase({ hasMembership }: { hasMembership: boolean }) {
  void reportTask('open_vip');
  refreshNative('tavrelBabyOpen');
  if (hasMembership) userStore.setState({ isVip: true }); // which is asked for only when the app starts
}
