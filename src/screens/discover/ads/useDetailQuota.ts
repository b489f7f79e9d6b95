import { useEffect, useRef, useState } from 'react';
import { discoverStorage, userStore } from '#/store';
import { getDiscoverAdRulesDate } from '#/store/discoverStorage';
import { ensureDiscoverAdRules, getDiscoverAdRulesOwner, isDiscoverAdRulesReady } from './adRules';
import { nonNegativeInteger } from './policy';

/**
 * Whether this page may show an ad: each article that is opened takes one of those that the day allows, once, whatever
 * becomes of it. It counts anew for another user, and after midnight.
 */
export function useDetailQuota(isFocused: boolean) {
  const owner = userStore(getDiscoverAdRulesOwner);
  const page = JSON.stringify([owner, getDiscoverAdRulesDate()]);
  const isReady = discoverStorage(isDiscoverAdRulesReady);
  const taken = useRef('');
  const [granted, setGranted] = useState('');

  useEffect(() => {
    if (isFocused && page) void ensureDiscoverAdRules().catch(() => {});
  }, [isFocused, page]);
  useEffect(() => {
    const { adContentCount, setAdContentCount } = discoverStorage.getState();
    const left = nonNegativeInteger(adContentCount);
    if (!isFocused || !isReady || taken.current === page || left === 0) return;
    taken.current = page;
    setGranted(page);
    setAdContentCount(left - 1);
  }, [isFocused, isReady, page]);
  return isReady && granted === page;
}
