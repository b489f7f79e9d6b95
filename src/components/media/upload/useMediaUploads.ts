import { useUploadFile } from './useUploadFile';

/**
 * The uploads of a form that takes pictures, films and voices. Each kind has its own, so that a voice can be recorded while a
 * film is uploading. `module` is the feature's folder in the object store.
 */
export function useMediaUploads(module: string) {
  const pictures = useUploadFile({ module });
  const film = useUploadFile({ module });
  const voice = useUploadFile({ module });
  return {
    pictures,
    film,
    voice,
    /** A form that is sent now would lack a file. */
    isUploading: pictures.isUploading || film.isUploading || voice.isUploading,
  };
}
