import { useEffect, useRef, useState } from 'react';
import { ensureDiscoverAdRules, getDiscoverAdRulesOwner, isDiscoverAdRulesReady } from '#/services/discoverAds/adRules';
import { discoverStorage, getDiscoverAdRulesDate } from '#/store/discoverStorage';
import { userStore } from '#/store/userStore';

/**
 * Whether this page may show an ad. Each article that is opened uses up one of the day's ads, whether an ad is shown or not.
 * Starts again for another user, and after midnight.
 */
export function useDetailQuota(isFocused: boolean) {
  const owner = userStore(getDiscoverAdRulesOwner);
  const page = JSON.stringify([owner, getDiscoverAdRulesDate()]);
  const isReady = discoverStorage(isDiscoverAdRulesReady);
  const { adContentCount, setAdContentCount } = discoverStorage();
  const taken = useRef('');
  const [granted, setGranted] = useState('');

  useEffect(() => {
    if (isFocused && page) void ensureDiscoverAdRules().catch(() => {});
  }, [isFocused, page]);
  useEffect(() => {
    if (!isFocused || !isReady || taken.current === page || adContentCount < 1) return;
    taken.current = page;
    setGranted(page);
    setAdContentCount(adContentCount - 1);
  }, [isFocused, isReady, page, adContentCount, setAdContentCount]);
  return isReady && granted === page;
}
