import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { FeedAd, type FeedAdHandle } from '#/components/media/FeedAd';
import { useReturn } from '#/components/navigation/useReturn';
import { AdPosition, getAdId, useAdvertisementStore } from '#/store/useAdvertisementStore';
import { deviceWidth } from '#/theme';

/**
 * The ad between a child's month and day, for accounts that see ads. One whose rules come late would push the day away under
 * the user's finger: it waits until another day is chosen, or the user comes back.
 */
export function CalendarAd({ ref }: { ref: Ref<FeedAdHandle> }) {
  const isAdEnabled = useAdvertisementStore((state) => state.isAdEnabled);
  const [{ spaceId, sceneId }, setSlot] = useState(readSlot);
  const ad = useRef<FeedAdHandle>(null);

  useReturn(() => setSlot(readSlot()));
  useImperativeHandle(ref, () => ({
    reLoadAd() {
      setSlot(readSlot());
      ad.current?.reLoadAd();
    },
  }));

  if (!isAdEnabled || !spaceId) return null;
  return (
    <FeedAd
      ref={ad}
      placementId={spaceId}
      scene={sceneId ?? ''}
      positionId={AdPosition.attendance}
      adWidth={deviceWidth}
      adHeight={200}
    />
  );
}

const readSlot = () => getAdId(AdPosition.attendance);
