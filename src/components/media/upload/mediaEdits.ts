import type { MediaResource } from '#/components/media/mediaResource';
import type { UploadedFile } from './uploadFile';

/** Uploads end when they like: the form changes its files as they are by then. */
export type ChangeMedia = (edit: (before: readonly MediaResource[]) => MediaResource[]) => void;

export const MOST_PICTURES = 9;

/** What a form does with its files: `resourceType` 1 is a picture, 2 a film, 3 a voice. */
export const mediaEdits = (onChange: ChangeMedia) => ({
  add:
    (resourceType: number) =>
    ({ url, fileSize = 0, cover }: UploadedFile) =>
      onChange((before) => [...before, { resourceType, url, fileSize, cover }]),
  remove: (file: MediaResource) => onChange((before) => before.filter((one) => one !== file)),
});
