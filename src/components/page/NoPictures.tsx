import { useEffect } from 'react';

let open = 0;

/** No picture of the phone may leave it: a screen with private data is open, if only below another one. */
export const isPrivate = () => open > 0;

/** Stands in every such screen. */
export function NoPictures() {
  useEffect(() => {
    open++;
    return () => {
      open--;
    };
  }, []);
  return null;
}
