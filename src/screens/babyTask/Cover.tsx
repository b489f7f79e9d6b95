import { StyleSheet } from 'react-native';
import { Picture, Text } from '#/kit';
import { px, unitWidth } from '#/theme';
import { defaultCover } from '#/utils/build';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  uri?: string;
  /** The side of the square, in units of the design. */
  size?: number;
  /** Shown in the lower left corner. */
  label?: string;
};

/** The picture of a task or a template in a list. */
export function Cover({ uri, size = 115, label }: Props) {
  const side = size * unitWidth;
  return (
    <Picture
      uri={imageThumbnail(uri, size * 2, size * 2) || defaultCover}
      width={side}
      height={side}
      radius={20 * unitWidth}
    >
      {label && (
        <Text allowFontScaling={false} fontSize={20 * unitWidth} numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      )}
    </Picture>
  );
}

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    maxWidth: '100%',
    paddingHorizontal: px(6),
    lineHeight: 34 * unitWidth,
    borderTopRightRadius: 20 * unitWidth,
    color: '#fff',
    backgroundColor: '#00000099',
  },
});
