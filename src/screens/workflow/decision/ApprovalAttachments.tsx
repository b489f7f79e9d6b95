import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { AddTile } from '#/components/media/AddTile';
import { Pictures } from '#/components/media/mediaFiles';
import type { UploadedFile } from '#/components/media/upload/uploadFile';
import type { useUploadFile } from '#/components/media/upload/useUploadFile';
import { Icon, Pressable, Text } from '#/kit';
import { hairlineWidth, px, themeColors, unitWidth } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import type { Decision } from './decision';
import { getFileIcon } from './getFileIcon';

type Props = Pick<Decision, 'pictures' | 'files'> & {
  /** Shared with the form, which can't be sent during an upload. */
  upload: ReturnType<typeof useUploadFile>;
  /** Gets the current form, because the lists may have changed when an upload ends. */
  change: (edit: (form: Decision) => Partial<Decision>) => void;
};

const MAX_PICTURES = 9;
const MAX_FILES = 20;

/** The pictures and the files that an approver adds. */
export function ApprovalAttachments({ pictures, files, upload, change }: Props) {
  const addPictures = () =>
    upload.handleImagePicker(MAX_PICTURES - pictures.length, (picture) =>
      change((form) => ({ pictures: [...form.pictures, picture] })),
    );
  const addFile = () => upload.handleFilePicker((file) => change((form) => ({ files: [...form.files, file] })));
  const removePicture = (url: string) =>
    change((form) => ({ pictures: form.pictures.filter((picture) => picture.url !== url) }));
  const removeFile = (file: UploadedFile) =>
    change((form) => ({ files: form.files.filter((other) => other !== file) }));

  const keys = keysOf(files.map(({ url }) => url));
  return (
    <View>
      <View style={styles.tiles}>
        {pictures.length < MAX_PICTURES && (
          <AddTile
            title="上传图片"
            icon={commonImages.uploadImgIcon}
            side={side}
            isBusy={upload.isUploading}
            onPress={addPictures}
          />
        )}
        {files.length < MAX_FILES && (
          <AddTile
            title="文件"
            icon={commonImages.uploadFileIcon}
            side={side}
            isBusy={upload.isUploading}
            onPress={addFile}
          />
        )}
      </View>
      <Pictures
        resource={pictures.map(({ url }) => ({ resourceType: 1, url, fileSize: 0 }))}
        canSave
        onRemove={({ url }) => removePicture(url)}
      />
      {files.map((file, index) => (
        <View key={keys[index]} style={styles.file}>
          <Image source={getFileIcon(file.type)} style={styles.fileIcon} />
          <Text variant="p2" numberOfLines={1} style={{ flex: 1 }}>
            {file.name}
          </Text>
          <Pressable aria-label={`删除文件${index + 1}`} hitSlop={12} onPress={() => removeFile(file)}>
            <Icon name="trash" size={px(20)} color={themeColors.dangerColor} />
          </Pressable>
        </View>
      ))}
    </View>
  );
}

const side = 150 * unitWidth;

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: px(12), marginHorizontal: px(16) },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    marginTop: px(12),
    marginHorizontal: px(16),
    padding: px(8),
    paddingRight: px(12),
    borderWidth: hairlineWidth,
    borderRadius: px(8),
    borderColor: themeColors.gray100,
  },
  fileIcon: { width: px(36), height: px(36) },
});
