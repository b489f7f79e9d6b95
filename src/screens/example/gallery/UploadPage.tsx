import { useState } from 'react';
import { View } from 'react-native';
import { type Recording, RecordingRow } from '#/components/media/recording/RecordingRow';
import { UpLoadImgHW } from '#/components/media/upload/UpLoadImgHW';
import { Upload } from '#/components/media/upload/Upload';
import type { UploadedFile } from '#/components/media/upload/uploadFile';
import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { Button, Text } from '#/kit';
import { Example, GalleryPage } from './GalleryPage';

/** Every way to pick and upload media, with the result. */
export function UploadPage() {
  const uploads = useUploadFile({ module: 'babyTask' });
  const [stored, setStored] = useState<Record<string, UploadedFile[]>>({});
  const addTo = (title: string) => (file: UploadedFile) =>
    setStored((lists) => ({ ...lists, [title]: [...(lists[title] ?? []), file] }));
  const [pictures, setPictures] = useState<{ url: string }[]>([]);
  const [isUploading, setIsUploading] = useState(false);
  const recordings = useUploadFile({ module: 'babyTask' });
  const [recording, setRecording] = useState<Recording>();
  const [cover, setCover] = useState<{ url: string }[]>([]);

  return (
    <GalleryPage>
      <Example name="选取">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          <Button title="选择图片" onPress={() => uploads.handleImagePicker(9, addTo('图片'))} />
          <Button title="裁剪图片" onPress={() => uploads.handleCropPicker(900, 600, addTo('封面'))} />
          <Button title="选择视频" onPress={() => uploads.handleVideoPicker(addTo('视频'))} />
          <Button title="录音" onPress={() => uploads.handleRecordPicker(addTo('录音'))} />
          <Button title="选择文件" onPress={() => uploads.handleFilePicker(addTo('文件'))} />
        </View>
        {Object.entries(stored).map(([title, files]) => (
          <View key={title} role="list" aria-label={title}>
            {files.map((file) => (
              <Text key={file.url} role="listitem" variant="p2">
                {JSON.stringify(file)}
              </Text>
            ))}
          </View>
        ))}
      </Example>
      <Example name="表单的图片">
        <UpLoadImgHW
          module="recipe"
          imageArr={pictures}
          maxCount={4}
          pickerOptions={{ maxSelectedAssets: 4 - pictures.length }}
          changeHandle={setPictures}
          delImg={(index) => setPictures(pictures.filter((_, other) => other !== index))}
          onUploading={setIsUploading}
        />
        <Button title="提交" loading={isUploading} />
      </Example>
      <Example name="录音文件" flush>
        <RecordingRow
          recording={recording}
          isUploading={recordings.isUploading}
          onPick={() => recordings.handleFilePicker(setRecording)}
          onRemove={() => setRecording(undefined)}
        />
      </Example>
      <Example name="启动页">
        <UpLoadImgHW
          module="memberCenter"
          useNative={false}
          imageArr={cover}
          changeHandle={setCover}
          delImg={() => setCover([])}
          custmStyle={{ width: 92, height: 138 }}
        />
      </Example>
      <Example name="绘本">
        <Upload module="book" />
      </Example>
    </GalleryPage>
  );
}
