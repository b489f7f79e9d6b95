import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Calls `run` at each press of the screen's tab, even if it is in front already; not at the first press, which opens it. */
export function useTabPress(run: () => void) {
  const navigation = useNavigation();
  const runNow = useEffectEvent(run);
  useEffect(() => navigation.addListener('tabPress' as never, () => runNow()), [navigation]);
}
