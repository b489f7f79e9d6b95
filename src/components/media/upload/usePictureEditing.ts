import { useUploadFile } from './useUploadFile';

/** `module`: the feature's folder in the object store. */
type Options = { module: string; most: number };

/**
 * What a `PictureGrid` needs to add pictures to a form, and to take them out. `change` gets what becomes of their
 * addresses, as they are by then.
 */
export function usePictureEditing(
  { module, most }: Options,
  change: (edit: (photos: readonly string[]) => string[]) => void,
) {
  const { handleImagePicker, isUploading } = useUploadFile({ module });
  return {
    most,
    isUploading,
    add: (room: number) => void handleImagePicker(room, ({ url }) => change((photos) => [...photos, url].slice(-most))),
    remove: (index: number) => change((photos) => photos.filter((_, other) => other !== index)),
  };
}
