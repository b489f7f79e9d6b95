import { useEffect, useState } from 'react';

/** Debounces a value by `delay` ms. For typed text use `useSearchText`. */
export function useAntiShake<Value>(value: Value, delay = 200) {
  const [stableValue, setStableValue] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setStableValue(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return stableValue;
}

/** Whether the value hasn't changed for 200 ms. A user who steps quickly through the days then loads only the last one. */
export const useIsStable = <Value>(value: Value) => useAntiShake(value) === value;
