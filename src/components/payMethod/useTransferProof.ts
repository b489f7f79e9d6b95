import { useState } from 'react';
import type { UploadedFile } from '#/components/media/upload/uploadFile';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { toast } from '#/kit';

/**
 * The pictures that prove an offline transfer. The screen passes `fields` to its `PayItem`, and calls `isComplete` before it
 * orders, which shows `missing` if there are no pictures. `unsaved` is shown if the user leaves the page with pictures.
 */
export function useTransferProof({ missing, unsaved }: { missing: string; unsaved: string }) {
  const [files, setFiles] = useState<UploadedFile[]>([]);
  const [isUploading, setIsUploading] = useState(false);
  useUnsavedChanges(files.length > 0 || isUploading, unsaved);
  return {
    files,
    /** The JSON text of their addresses, which the video service's orders take. */
    addresses: JSON.stringify(files.map(({ url }) => url)),
    fields: {
      files,
      delImg: (index: number) => setFiles((before) => before.filter((_, place) => place !== index)),
      onShowImg: setFiles,
      onUploading: setIsUploading,
    },
    isComplete() {
      if (isUploading) toast.middle('图片还在上传，请稍候');
      else if (files.length === 0) toast.middle(missing);
      return !isUploading && files.length > 0;
    },
  };
}
