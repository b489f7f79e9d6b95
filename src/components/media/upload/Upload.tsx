import { type Ref, useImperativeHandle, useState } from 'react';
import { PictureGrid } from './PictureGrid';
import { usePictureEditing } from './usePictureEditing';

export type UploadHandle = {
  photos: string[];
  /** More of them are on their way: a form that is saved now would lose those. */
  isUploading: boolean;
};

type Props = {
  /** The addresses to start with; others, given later, take the place of the list. */
  defaultValue?: string[];
  /** The feature's folder in the object store. */
  module?: string;
  readonly?: boolean;
  maxPhotoCount?: number;
  ref?: Ref<UploadHandle>;
};

/** A grid of pictures that keeps its own list, which the feature reads when it saves. */
export function Upload({ defaultValue = [], module = '', readonly = false, maxPhotoCount = 9, ref }: Props) {
  const [photos, setPhotos] = useState<string[]>([]);
  const editing = usePictureEditing({ module, most: maxPhotoCount }, setPhotos);
  const { isUploading } = editing;
  useImperativeHandle(ref, () => ({ photos, isUploading }), [photos, isUploading]);

  // A form gives an equal list each time it is drawn: only another one may undo what the user has done.
  const [given, setGiven] = useState('');
  const offered = JSON.stringify(defaultValue);
  if (offered !== given) {
    setGiven(offered);
    if (defaultValue.length > 0) setPhotos(defaultValue);
  }
  return <PictureGrid photos={photos} editing={readonly ? undefined : editing} />;
}
