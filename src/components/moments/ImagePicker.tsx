import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, toast, useStableCallback } from '#/kit';
import { deviceWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { ImageItem } from './ImageItem';

export type PickerPhoto = {
  url: string;
  /** In bytes. */
  fileSize?: number;
  /** In the archive already: it can't be chosen. */
  isSelect?: boolean;
  defaultChecked?: boolean;
};

type PhotoChange = {
  /** In the order of the taps. */
  selected: readonly PickerPhoto[];
  /** The tapped photo, and how it was before the tap: its place in the selection (or -1), and whether it was chosen. */
  item?: PickerPhoto;
  index: number;
  isChecked?: boolean;
};

type Props = {
  /** Another list resets the selection to its photos with `defaultChecked`. */
  initPhotos?: readonly PickerPhoto[];
  /** The user can choose several photos, which are numbered. Otherwise a tap replaces the chosen photo. */
  isMultiSelect?: boolean;
  maximum?: number;
  /** Called after each tap, and for each new list with its initial selection. */
  onChangePhotosEvent?: (change: PhotoChange) => void;
  onMaxSelectedEvent?: () => void;
  imagesPerRow?: number;
  imageMargin?: number;
  containerWidth?: number;
  backgroundColor?: string;
};

const none: readonly PickerPhoto[] = [];

/** Chooses photos that the school already has. */
export function ImagePicker({ initPhotos = none, isMultiSelect = false, maximum = 9, ...props }: Props) {
  const { onChangePhotosEvent, onMaxSelectedEvent } = props;
  const { imagesPerRow = 3, imageMargin = 10, containerWidth = deviceWidth - 20, backgroundColor = 'white' } = props;

  const [choice, setChoice] = useState({ photos: none, selected: none });
  const selected = choice.photos === initPhotos ? choice.selected : initPhotos.filter((photo) => photo.defaultChecked);
  const notifyInitialSelection = useEffectEvent(() => onChangePhotosEvent?.({ selected, index: 0 }));
  useEffect(() => {
    if (initPhotos.length > 0) notifyInitialSelection();
  }, [initPhotos]);

  // The same function at each render, so that a tap re-renders only the photos that it changes.
  const press = useStableCallback((item: PickerPhoto) => {
    const index = selected.indexOf(item);
    const isChecked = index >= 0;
    let next: readonly PickerPhoto[] = [item];
    if (isMultiSelect && isChecked) next = selected.filter((photo) => photo !== item);
    else if (isMultiSelect && selected.length < maximum) next = [...selected, item];
    else if (isMultiSelect) {
      next = selected;
      toast.middle('最多可以上传9张照片');
      onMaxSelectedEvent?.();
    }
    setChoice({ photos: initPhotos, selected: next });
    onChangePhotosEvent?.({ selected: next, item, index, isChecked });
  });

  const keys = keysOf(initPhotos.map(({ url }) => url));
  const side = (containerWidth - imageMargin * (imagesPerRow - 1)) / imagesPerRow;
  return (
    <FlatList
      data={initPhotos}
      extraData={selected}
      numColumns={imagesPerRow}
      keyExtractor={(_, index) => keys[index] ?? ''}
      renderItem={({ item, index }) => (
        <ImageItem
          photo={item}
          label={`选择图片${index + 1}`}
          position={selected.indexOf(item)}
          isNumbered={isMultiSelect}
          side={side}
          onPress={press}
        />
      )}
      columnWrapperStyle={{ gap: imageMargin }}
      style={{ flexGrow: 0, backgroundColor }} // not higher than its photos: the page may have more below
      contentContainerStyle={{ gap: imageMargin, paddingVertical: imageMargin, paddingLeft: imageMargin }}
    />
  );
}
