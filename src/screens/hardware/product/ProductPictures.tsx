import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel, Picture, Text } from '#/kit';
import { deviceWidth, px } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import { DiscountCountdown } from './DiscountCountdown';

type Props = { images: readonly string[]; deadline?: number | null };

const HEIGHT = 300;

/** A carousel of a product's pictures, with the countdown of its discount. */
export function ProductPictures({ images, deadline }: Props) {
  const [current, setCurrent] = useState(0);
  return (
    <View>
      <Carousel
        items={images}
        height={HEIGHT}
        onSlideChange={setCurrent}
        renderItem={(image) => <Picture uri={imageThumbnail(image, deviceWidth * 2, HEIGHT * 2)} height={HEIGHT} />}
      />
      {images.length > 0 && (
        <View style={styles.counter}>
          <Text variant="p4" color="white">
            {Math.min(current + 1, images.length)}/{images.length}
          </Text>
        </View>
      )}
      <DiscountCountdown deadline={deadline} />
    </View>
  );
}

const styles = StyleSheet.create({
  counter: {
    position: 'absolute',
    top: px(16),
    right: px(16),
    paddingVertical: px(2),
    paddingHorizontal: px(10),
    borderRadius: px(10),
    backgroundColor: 'rgba(0,0,0,.4)',
  },
});
