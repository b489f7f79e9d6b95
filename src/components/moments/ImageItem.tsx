import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Picture, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { imageThumbnail } from '#/utils/thumbnails';
import type { PickerPhoto } from './ImagePicker';

type Props = {
  photo: PickerPhoto;
  label: string;
  /** The photo's position among the chosen ones; -1 if it isn't chosen. */
  position: number;
  isNumbered: boolean;
  side: number;
  onPress: (photo: PickerPhoto) => void;
};

export const ImageItem = memo(function ImageItem({ photo, label, side, onPress, ...choice }: Props) {
  return (
    <Pressable
      role="checkbox"
      aria-label={label}
      aria-checked={choice.position >= 0}
      disabled={photo.isSelect}
      onPress={() => onPress(photo)}
    >
      <Picture uri={imageThumbnail(photo.url, 300, 300)} width={side} height={side} radius={px(8)}>
        {photo.isSelect ? (
          <Text variant="p4" color="white" textAlign="center" numberOfLines={1} style={styles.band}>
            已导入成长档案
          </Text>
        ) : (
          <Mark {...choice} />
        )}
      </Picture>
    </Pressable>
  );
});

function Mark({ position, isNumbered }: Pick<Props, 'position' | 'isNumbered'>) {
  if (position >= 0 && !isNumbered) return <Image source={commonImages.checkedFillIcon} style={styles.mark} />;
  return (
    <View style={[styles.mark, position >= 0 ? styles.chosen : styles.free]}>
      {position >= 0 && (
        <Text variant="p3" style={{ color: themeColors.textColor }}>
          {position + 1}
        </Text>
      )}
    </View>
  );
}

const MARK = px(24);

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: px(4),
    backgroundColor: 'rgba(0, 0, 0, .5)',
  },
  mark: {
    position: 'absolute',
    top: px(6),
    right: px(6),
    alignItems: 'center',
    justifyContent: 'center',
    width: MARK,
    height: MARK,
    borderRadius: MARK / 2,
  },
  chosen: { backgroundColor: themeColors.primary200 },
  free: { borderWidth: 1, borderColor: '#fff', backgroundColor: 'rgba(0, 0, 0, .3)' },
});
