import { isOpenOn } from '#/components/offers/videoSale';
import { useRequest } from '#/components/requests/useRequest';
import { getParentPay } from '#/screens/member/requests/packages';
import { getOpenStatus } from '#/services/requests/videoService';
import { useToday } from '#/services/useToday';

/**
 * Whether parents can buy the live video in the app: the school may sell it itself, or not have it. True until that is known.
 */
export function useVideoOffer() {
  const isSold = useRequest(getParentPay, []).data;
  const status = useRequest(getOpenStatus, [{ serviceType: 1 }]).data;
  const today = useToday();
  return isSold !== false && (!status || isOpenOn(status, today));
}
