import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, Pressable, Text } from '#/kit';
import { unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { getVideoThumbnail, imageThumbnail } from '#/utils/thumbnails';
import { DeleteBadge } from './DeleteBadge';
import { ImagePreview } from './ImagePreview';
import type { MediaResource } from './mediaResource';
import { AudioPlayerScreen } from './players/AudioPlayerScreen';
import { VideoPlayer } from './players/VideoPlayer';

type Props = {
  /** Files of all kinds: each component shows only its own kind. */
  resource: readonly MediaResource[];
  /** If it is given, each file has a delete button. */
  onRemove?: (file: MediaResource) => void;
};

type PicturesProps = Props & {
  /** The user can save the large pictures to the phone's album. */
  canSave?: boolean;
  /** There are `count` more pictures elsewhere: the last picture says so, and a tap on it opens them. */
  more?: { count: number; onPress: () => void };
};

/** Small pictures in rows of three; a tap shows them large. */
export function Pictures({ canSave, more, ...props }: PicturesProps) {
  const images = props.resource.filter(({ resourceType }) => resourceType === 1);
  return (
    <View style={styles.grid}>
      <Files {...props} type={1} name="图片">
        {({ url }, index) => {
          const others = index === images.length - 1 ? more : undefined;
          return (
            <Pressable
              aria-label={others ? '查看全部图片' : `查看图片${index + 1}`}
              onPress={others?.onPress ?? (() => ImagePreview.show({ images, currentIndex: index, download: canSave }))}
            >
              <Picture uri={imageThumbnail(url, 300, 300)} width={side} height={side} radius={10}>
                {others && (
                  <View style={styles.more}>
                    <Text variant="h1" color="white">
                      +{others.count}
                    </Text>
                  </View>
                )}
              </Picture>
            </Pressable>
          );
        }}
      </Files>
    </View>
  );
}

export const Films = (props: Props) => (
  <Files {...props} type={2} name="视频" style={styles.wide}>
    {({ url, cover }) => <VideoPlayer url={url} cover={cover || getVideoThumbnail(url)} style={styles.film} />}
  </Files>
);

export const Voices = (props: Props) => (
  <Files {...props} type={3} name="语音" style={styles.voice}>
    {({ url }) => <AudioPlayerScreen filePath={url} />}
  </Files>
);

type FilesProps = Props & {
  type: number;
  name: string;
  style?: ViewStyle;
  children: (file: MediaResource, index: number) => ReactNode;
};

function Files({ resource, onRemove, type, name, style, children }: FilesProps) {
  const files = resource.filter(({ resourceType }) => resourceType === type);
  const keys = keysOf(files.map(({ url }) => url));
  return files.map((file, index) => (
    <View key={keys[index]} style={[styles.file, style]}>
      {children(file, index)}
      {onRemove && <DeleteBadge label={`删除${name}${index + 1}`} onPress={() => onRemove(file)} />}
    </View>
  ));
}

const side = 210 * unitWidth;
const gap = 30 * unitWidth;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  file: { marginTop: gap, marginLeft: gap },
  more: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, .5)' },
  wide: { marginRight: gap },
  film: { height: 180, borderRadius: 10, overflow: 'hidden', backgroundColor: '#333' },
  voice: { alignSelf: 'flex-start', paddingRight: gap },
});
