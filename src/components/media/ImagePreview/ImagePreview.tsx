import { Keyboard } from 'react-native';
import { GestureWidgets } from '#/components/gestures/GestureWidgets';
import { openModal } from '#/kit';

type Options = {
  images: { url: string }[];
  currentIndex?: number;
  /** Offers to save the picture in view to the photo album. */
  download?: boolean;
  backgroundColor?: string;
};

let modal: ReturnType<typeof openModal> | undefined;

/** Shows pictures over the whole window. */
export const ImagePreview = {
  /** Replaces a preview that is already open. */
  show({ backgroundColor = 'black', ...pictures }: Options) {
    ImagePreview.hidden();
    Keyboard.dismiss();
    modal = openModal({
      position: 'full',
      backdropColor: backgroundColor,
      onClose: ImagePreview.hidden,
      children: (
        <GestureWidgets>
          {({ PicturePager }) => <PicturePager {...pictures} onClose={ImagePreview.hidden} />}
        </GestureWidgets>
      ),
    });
  },
  hidden() {
    modal?.close();
  },
};
