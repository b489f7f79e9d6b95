import { useEffect } from 'react';

type Props = {
  /** Nobody can be seen on it. */
  isPublic: boolean;
};

/** Those of all root views, also below others. */
const open = new Set<Props>();

/** Whether a picture of the phone may leave it: nobody can be seen on any screen that is open. */
export const canBePictured = () => open.size > 0 && [...open].every((screen) => screen.isPublic);

/** Stands in every screen. */
export function OpenScreen({ isPublic }: Props) {
  useEffect(() => {
    const screen = { isPublic };
    open.add(screen);
    return () => void open.delete(screen);
  }, [isPublic]);
  return null;
}
