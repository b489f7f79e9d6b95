import { useUploadFile } from './useUploadFile';

/**
 * The uploads of a form that takes pictures, films and voices. Each kind has its own: a voice can be recorded while a film
 * is on its way. `module` is the feature's folder in the object store.
 */
export function useMediaUploads(module: string) {
  const pictures = useUploadFile({ module });
  const film = useUploadFile({ module });
  const voice = useUploadFile({ module });
  return {
    pictures,
    film,
    voice,
    /** What is sent now would go without something. */
    isUploading: pictures.isUploading || film.isUploading || voice.isUploading,
  };
}
