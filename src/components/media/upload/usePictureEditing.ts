import { useUploadFile } from './useUploadFile';

/** `module`: the feature's folder in the object store. */
type Options = { module: string; max: number };

/**
 * The `editing` of a `PictureGrid`: adds pictures to a form and removes them. `change` is called with a function that turns the
 * latest addresses into the new ones.
 */
export function usePictureEditing(
  { module, max }: Options,
  change: (edit: (photos: readonly string[]) => string[]) => void,
) {
  const { handleImagePicker, isUploading } = useUploadFile({ module });
  return {
    max,
    isUploading,
    add: (remainingCount: number) =>
      void handleImagePicker(remainingCount, ({ url }) => change((photos) => [...photos, url].slice(-max))),
    remove: (index: number) => change((photos) => photos.filter((_, other) => other !== index)),
  };
}
