import { type Ref, useImperativeHandle, useState } from 'react';
import { PictureGrid } from './PictureGrid';
import { usePictureEditing } from './usePictureEditing';

export type UploadHandle = {
  photos: string[];
  /** More pictures are uploading: a form that is saved now would lose them. */
  isUploading: boolean;
};

type Props = {
  /** The initial addresses. Other addresses that are passed later replace the list. */
  defaultValue?: string[];
  /** The feature's folder in the object store. */
  module?: string;
  readonly?: boolean;
  maxPhotoCount?: number;
  ref?: Ref<UploadHandle>;
};

/** A grid of pictures that keeps its own list. The screen reads the list by `ref` when it saves. */
export function Upload({ defaultValue = [], module = '', readonly = false, maxPhotoCount = 9, ref }: Props) {
  const [photos, setPhotos] = useState<string[]>([]);
  const editing = usePictureEditing({ module, max: maxPhotoCount }, setPhotos);
  const { isUploading } = editing;
  useImperativeHandle(ref, () => ({ photos, isUploading }), [photos, isUploading]);

  // A form may pass an equal list at each render: only a different list may replace the user's changes.
  const [lastDefault, setLastDefault] = useState('');
  const newDefault = JSON.stringify(defaultValue);
  if (newDefault !== lastDefault) {
    setLastDefault(newDefault);
    if (defaultValue.length > 0) setPhotos(defaultValue);
  }
  return <PictureGrid photos={photos} editing={readonly ? undefined : editing} />;
}
