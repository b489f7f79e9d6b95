import { useUploadFile } from '#/components/media/upload/useUploadFile';

/** The uploads of a `MediaUploader`. Each kind has its own: a voice can be recorded while a film is on its way. */
export function useMediaUploads() {
  const pictures = useUploadFile({ module: 'babyTask' });
  const film = useUploadFile({ module: 'babyTask' });
  const voice = useUploadFile({ module: 'babyTask' });
  return {
    pictures,
    film,
    voice,
    /** What is sent now would go without something. */
    isUploading: pictures.isUploading || film.isUploading || voice.isUploading,
  };
}
