import type { Screen } from '#/components/navigation/featureStack';

/** The gallery is for the preview: an app for phones doesn't carry it. */
export const galleryScreens: Record<string, Screen> = {};
