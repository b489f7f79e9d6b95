import { StyleSheet, View } from 'react-native';
import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import { Text } from '#/kit';
import { px } from '#/theme';

const MAX_PICTURES = 4;

type Props = {
  images: readonly string[];
  onChange: (images: string[]) => void;
  onUploading: (isUploading: boolean) => void;
  /** The text below the pictures that says what they should show. */
  hint: string;
};

/** The pictures of a form. */
export const DosePictures = ({ images, onChange, onUploading, hint }: Props) => (
  <View style={styles.pictures}>
    <UpLoadImgHW
      module="medicine"
      maxCount={MAX_PICTURES}
      pickerOptions={{ maxSelectedAssets: MAX_PICTURES - images.length }}
      imageArr={images.map((url) => ({ url }))}
      changeHandle={(pictures) => onChange(pictures.map(({ url }) => url))}
      delImg={(deleted) => onChange(images.filter((_, index) => index !== deleted))}
      onUploading={onUploading}
    />
    <Text variant="p4" color="gray300">
      {hint}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pictures: { gap: px(8), paddingHorizontal: px(16), paddingVertical: px(12) },
});
