import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { babyTaskImages } from '#/assets/images/babyTask';
import { Films, Pictures, Voices } from '#/components/media/mediaFiles';
import type { MediaResource } from '#/components/media/mediaResource';
import { Pressable, toast } from '#/kit';
import { px, themeColors, unitWidth } from '#/theme';
import { type ChangeMedia, MAX_PICTURES, mediaEdits } from './mediaEdits';
import type { useMediaUploads } from './useMediaUploads';

type Props = {
  /** The form's uploads. The form must not be sent while they run. */
  uploads: ReturnType<typeof useMediaUploads>;
  resource: readonly MediaResource[];
  onChange: ChangeMedia;
};

/** The files of a form: up to nine pictures, a film and a voice, each kind with its own button. `MediaTiles` shows tiles. */
export function MediaUploader({ uploads: { pictures, film, voice }, resource, onChange }: Props) {
  const count = (type: number) => resource.filter(({ resourceType }) => resourceType === type).length;
  const { add, remove } = mediaEdits(onChange);

  const addPictures = () => {
    const remainingCount = MAX_PICTURES - count(1);
    if (remainingCount > 0) void pictures.handleImagePicker(remainingCount, add(1));
    else toast.top(`最多上传${MAX_PICTURES}张图片`);
  };
  const addFilm = () => (count(2) ? toast.top('最多上传1个视频') : void film.handleVideoPicker(add(2)));
  const addVoice = () => (count(3) ? toast.top('最多上传1个音频') : voice.handleRecordPicker(add(3)));

  return (
    <View>
      <View style={styles.row}>
        <AddButton name="添加图片" icon={babyTaskImages.photo} isBusy={pictures.isUploading} onPress={addPictures} />
        <AddButton name="添加视频" icon={babyTaskImages.video} isBusy={film.isUploading} onPress={addFilm} />
        <AddButton name="添加语音" icon={babyTaskImages.audio} isBusy={voice.isUploading} onPress={addVoice} />
      </View>
      <Pictures resource={resource} onRemove={remove} />
      <Voices resource={resource} onRemove={remove} />
      <Films resource={resource} onRemove={remove} />
    </View>
  );
}

type AddButtonProps = { name: string; icon: ImageSourcePropType; isBusy: boolean; onPress: () => void };

const AddButton = ({ name, icon, isBusy, onPress }: AddButtonProps) => (
  <Pressable aria-label={name} disabled={isBusy} onPress={onPress} style={[styles.button, isBusy && styles.busy]}>
    <Image source={icon} style={styles.icon} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: px(12), marginLeft: 30 * unitWidth },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: px(44),
    height: px(44),
    borderRadius: px(22),
    backgroundColor: themeColors.gray50,
  },
  busy: { opacity: 0.4 },
  icon: { width: px(24), height: px(24) },
});
