import { useEffect, useState } from 'react';

/** The value as it last stood still for `delay` ms. What is typed has `useSearchText`. */
export function useAntiShake<Value>(value: Value, delay = 200) {
  const [still, setStill] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setStill(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return still;
}

/** Whether the value has stood still as long: who steps through the days asks for the one where they stop. */
export const useIsStill = <Value>(value: Value) => useAntiShake(value) === value;
