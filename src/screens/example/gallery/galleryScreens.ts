import type { pages } from './pages';

/** The gallery is for the preview: an app for phones doesn't carry it. */
export const galleryScreens = {} as typeof pages;
