import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeleteBadge } from '#/components/media/DeleteBadge';
import { ImagePreview } from '#/components/media/ImagePreview';
import { Picture, Pressable } from '#/kit';
import { px, unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { imageThumbnail } from '#/utils/thumbnails';

type Props = {
  /** What they show, such as "发票". */
  name: string;
  /** Their URLs. */
  pictures: readonly string[];
  onRemove?: (index: number) => void;
  /** Shown after the pictures. */
  children?: ReactNode;
};

/** The documents of a payment as small pictures; a tap enlarges them. */
export function Thumbnails({ name, pictures, onRemove, children }: Props) {
  const images = pictures.map((url) => ({ url }));
  const keys = keysOf(pictures);
  return (
    <View style={styles.pictures}>
      {pictures.map((url, index) => (
        <View key={keys[index]}>
          <Pressable
            aria-label={`查看${name}${index + 1}`}
            onPress={() => ImagePreview.show({ images, currentIndex: index })}
          >
            <Picture uri={imageThumbnail(url, 160, 200)} width={WIDTH} height={HEIGHT} radius={px(4)} />
          </Pressable>
          {onRemove && <DeleteBadge label={`删除${name}${index + 1}`} onPress={() => onRemove(index)} />}
        </View>
      ))}
      {children}
    </View>
  );
}

const WIDTH = 80 * unitWidth;
const HEIGHT = 100 * unitWidth;

const styles = StyleSheet.create({ pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: px(14) } });
