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
  const quotaKey = JSON.stringify([owner, getDiscoverAdRulesDate()]);
  const isReady = discoverStorage(isDiscoverAdRulesReady);
  const { adContentCount, setAdContentCount } = discoverStorage();
  const countedKey = useRef('');
  const [grantedKey, setGrantedKey] = useState('');

  useEffect(() => {
    if (isFocused && quotaKey) void ensureDiscoverAdRules().catch(() => {});
  }, [isFocused, quotaKey]);
  useEffect(() => {
    if (!isFocused || !isReady || countedKey.current === quotaKey || adContentCount < 1) return;
    countedKey.current = quotaKey;
    setGrantedKey(quotaKey);
    setAdContentCount(adContentCount - 1);
  }, [isFocused, isReady, quotaKey, adContentCount, setAdContentCount]);
  return isReady && grantedKey === quotaKey;
}
