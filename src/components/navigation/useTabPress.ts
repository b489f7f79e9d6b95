import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs at each press of the tab that the screen lies in, also while it is in front; not at the first, which opens it. */
export function useTabPress(run: () => void) {
  const navigation = useNavigation();
  const runNow = useEffectEvent(run);
  useEffect(() => navigation.addListener('tabPress' as never, () => runNow()), [navigation]);
}
