import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, Pressable } from '#/kit';
import { unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { getVideoThumbnail, imageThumbnail } from '#/utils/thumbnails';
import { AudioPlayerScreen } from './AudioPlayerScreen';
import { DeleteBadge } from './DeleteBadge';
import { ImagePreview } from './ImagePreview';
import type { MediaResource } from './mediaResource';
import { VideoPlayer } from './VideoPlayer';

type Props = {
  /** Of all kinds: each part shows its own. */
  resource: readonly MediaResource[];
  /** With it each file can be taken away. */
  onRemove?: (file: MediaResource) => void;
};

/** Small pictures in rows of three; a tap shows them large, with `canSave` to keep them in the phone's album. */
export function Pictures({ canSave, ...props }: Props & { canSave?: boolean }) {
  const images = props.resource.filter(({ resourceType }) => resourceType === 1);
  return (
    <View style={styles.grid}>
      <Files {...props} type={1} name="图片">
        {({ url }, place) => (
          <Pressable
            aria-label={`查看图片${place + 1}`}
            onPress={() => ImagePreview.show({ images, currentIndex: place, download: canSave })}
          >
            <Picture uri={imageThumbnail(url, 300, 300)} width={side} height={side} radius={10} />
          </Pressable>
        )}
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
  children: (file: MediaResource, place: number) => ReactNode;
};

function Files({ resource, onRemove, type, name, style, children }: FilesProps) {
  const files = resource.filter(({ resourceType }) => resourceType === type);
  const keys = keysOf(files.map(({ url }) => url));
  return files.map((file, place) => (
    <View key={keys[place]} style={[styles.file, style]}>
      {children(file, place)}
      {onRemove && <DeleteBadge label={`删除${name}${place + 1}`} onPress={() => onRemove(file)} />}
    </View>
  ));
}

const side = 210 * unitWidth;
const gap = 30 * unitWidth;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  file: { marginTop: gap, marginLeft: gap },
  wide: { marginRight: gap },
  film: { height: 180, borderRadius: 10, overflow: 'hidden', backgroundColor: '#333' },
  voice: { alignSelf: 'flex-start', paddingRight: gap },
});
