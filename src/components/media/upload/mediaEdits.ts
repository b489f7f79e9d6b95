import type { MediaResource } from '#/components/media/mediaResource';
import type { UploadedFile } from './uploadFile';

/** `edit` gets the latest files: they may have changed since an upload started. */
export type ChangeMedia = (edit: (before: readonly MediaResource[]) => MediaResource[]) => void;

export const MAX_PICTURES = 9;

/** Adds and removes the files of a form. `resourceType` is 1 for a picture, 2 for a film, 3 for a voice. */
export const mediaEdits = (onChange: ChangeMedia) => ({
  add:
    (resourceType: number) =>
    ({ url, fileSize = 0, cover }: UploadedFile) =>
      onChange((before) => [...before, { resourceType, url, fileSize, cover }]),
  remove: (file: MediaResource) => onChange((before) => before.filter((one) => one !== file)),
});
