import type { Ref } from 'react';
import { FeedAd, type FeedAdHandle } from '#/components/media/FeedAd';
import { AdPosition, getAdId, useAdvertisementStore } from '#/store/useAdvertisementStore';
import { deviceWidth } from '#/theme';

/** The ad between a child's month and day, for accounts that see ads. */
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
