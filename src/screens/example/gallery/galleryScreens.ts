import type { pages } from './pages';

/** Empty in an app for phones: only the preview contains the gallery. */
export const galleryScreens = {} as typeof pages;
