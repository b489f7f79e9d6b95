import { useEffect, useState } from 'react';

/**
 * A value that is set from outside React, so that a screen sees each one: those that came together, or while the screen
 * lay frozen under another, are drawn one after the other.
 */
export function useArrivals<Value>() {
  const [values, setValues] = useState<Value[]>([]);
  useEffect(() => {
    if (values.length > 1) setValues(([, ...next]) => next);
  }, [values]);
  const [add] = useState(() => (value: Value) => setValues((before) => [...before, value]));
  return [values[0], add] as const;
}
