import { type Ref, useEffect, useState } from 'react';
import { FeedAd, type FeedAdHandle } from '#/components/media/FeedAd';
import { AdPosition, getAdId, useAdvertisementStore } from '#/store/useAdvertisementStore';
import { deviceWidth } from '#/theme';
import { isTeacher } from '#/utils/build';

/** The ad between the calendar and the day's records, for accounts that see ads. */
export function CalendarAd({ ref }: { ref: Ref<FeedAdHandle> }) {
  useAdvertisementStore((state) => state.isAdEnabled);
  const { spaceId, sceneId } = getAdId(AdPosition.attendance);
  if (!spaceId) return null;
  return (
    <FeedAd
      ref={ref}
      placementId={spaceId}
      scene={sceneId ?? ''}
      positionId={AdPosition.attendance}
      adWidth={deviceWidth}
      adHeight={200}
    />
  );
}

/** The ad rules load late after the app's start. Returned as a request, so that the content below the ad can wait. */
export function useAdRules() {
  const [isLoading, setIsLoading] = useState(!isTeacher && !useAdvertisementStore.getState().isAdEnabled);
  useEffect(() => {
    if (isTeacher) return;
    const { initTopOnSDK } = useAdvertisementStore.getState();
    void initTopOnSDK()
      .catch(() => {})
      .then(() => setIsLoading(false));
  }, []);
  return { isLoading, data: undefined, answeredAt: 0, hasFailed: false };
}
