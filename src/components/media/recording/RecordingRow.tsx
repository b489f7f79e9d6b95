import { useState } from 'react';
import { VideoPlayerModal } from '#/components/media/players/VideoPlayerModal';
import { Icon, ListRow, Pressable } from '#/kit';
import { px, themeColors } from '#/theme';

export type Recording = { url: string; name: string };

/** In bytes, for `useUploadFile`. */
export const MAX_RECORDING_SIZE = 2_097_152_000;

type Props = {
  recording?: Recording;
  isUploading: boolean;
  onPick: () => void;
  onRemove: () => void;
};

/** The row of a form for a recording from a file. A tap picks the file, or plays it once it is uploaded. */
export function RecordingRow({ recording, isUploading, onPick, onRemove }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  if (!recording) {
    return (
      <ListRow
        title="录音文件"
        placeholder={isUploading ? '上传中...' : '选择录音文件'}
        isDisabled={isUploading}
        onPress={onPick}
      />
    );
  }
  return (
    <>
      <ListRow
        title="录音文件"
        value={recording.name}
        right={
          <Pressable aria-label="删除录音" hitSlop={14} onPress={onRemove}>
            <Icon name="x-circle-fill" size={px(18)} color={themeColors.gray200} />
          </Pressable>
        }
        onPress={() => setIsOpen(true)}
      />
      <VideoPlayerModal url={recording.url} visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}
