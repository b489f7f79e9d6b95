import { useEffect } from 'react';

type Props = {
  /** The screen shows nothing personal. */
  isPublic: boolean;
};

/** The open screens of all root views, including covered ones. */
const openScreens = new Set<Props>();

/** Whether a screenshot may leave the phone: only if no open screen shows anything personal. */
export const allowsScreenshot = () => openScreens.size > 0 && [...openScreens].every((screen) => screen.isPublic);

/** Rendered in every screen, to keep the list of open screens. */
export function OpenScreen({ isPublic }: Props) {
  useEffect(() => {
    const screen = { isPublic };
    openScreens.add(screen);
    return () => void openScreens.delete(screen);
  }, [isPublic]);
  return null;
}
