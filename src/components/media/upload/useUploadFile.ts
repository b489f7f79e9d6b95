import { useState } from 'react';
import { navigate } from '#/components/navigation/navigate';
import { openCropper } from './ImageCropper';
import { pickMedia } from './pickMedia';
import { sendDocument } from './sendDocument';
import { sendPicture, sendReadyPicture } from './sendPicture';
import { sendVideo } from './sendVideo';
import { type UploadedFile, uploadFile } from './uploadFile';
import { uploadNotice } from './uploadNotice';
import type { LocalFile } from './uploadObs';
import { useArrivals } from './useArrivals';

type UploadOptions = {
  /** The feature's folder in the object store. */
  module: string;
  /** The largest document that may be picked, in bytes. */
  maxSize?: number;
  /** The MIME types that `handleFilePicker` offers. */
  fileType?: string | string[];
  /** The most files that the caller holds; it asks the picker for the room left. */
  max?: number;
};

/**
 * Picks and stores media for a screen. Each finished upload arrives as a new `photo`, `video`, `audio` or `file`; what has
 * begun goes on when the screen freezes or closes.
 */
export function useUploadFile({ module, maxSize, fileType }: UploadOptions) {
  const [photo, addPhoto] = useArrivals<UploadedFile>();
  const [video, addVideo] = useArrivals<UploadedFile>();
  const [audio, addAudio] = useArrivals<UploadedFile>();
  const [file, addFile] = useArrivals<UploadedFile>();
  const [inTurn] = useState(createLine);
  const [waiting, setWaiting] = useState(0);
  const count = <Sent>(sending: Promise<Sent>) => {
    setWaiting((before) => before + 1);
    return sending.finally(() => setWaiting((before) => before - 1));
  };

  const handleImagePicker = async (maxSelectedAssets: number, singleSelectedMode = false, uploadId = 0) => {
    const pictures = (await pickMedia({ mediaType: 'image', maxSelectedAssets, singleSelectedMode })) ?? [];
    for (const { realPath, path = '' } of pictures) {
      const sending = inTurn(async () => {
        const sent = await sendPicture(module, realPath || path);
        if (sent) addPhoto({ ...sent, uploadId });
      });
      void count(sending);
    }
    void inTurn(async () => uploadNotice.hide());
  };

  const handleCropPicker = async (width: number, height: number, uploadId = 0) => {
    const [picked] = (await pickMedia({ mediaType: 'image', singleSelectedMode: true })) ?? [];
    const path = picked?.path || picked?.realPath;
    if (!path) return;
    try {
      const picture = await openCropper(path, { width, height });
      if (!picture) return;
      uploadNotice.show();
      const sent = await count(sendReadyPicture(module, picture));
      if (sent) addPhoto({ ...sent, uploadId });
      uploadNotice.hide();
    } catch {
      uploadNotice.fail('图片裁剪失败，请检查图片格式');
    }
  };

  const handleVideoPicker = async () => {
    const [picked] = (await pickMedia({ mediaType: 'video', maxVideoDuration: 360 })) ?? [];
    const sent = picked && (await count(sendVideo(module, picked)));
    if (sent) addVideo(sent);
  };

  const handleRecordPicker = () => {
    const update = async (uri: string) => {
      try {
        addAudio(await count(uploadFile(module, { uri, name: 'file.mp4', type: 'audio/aac', size: 0 })));
      } catch {
        uploadNotice.fail('上传失败');
      }
    };
    navigate('CommonStack', { screen: 'AudioRecorderScreen', params: { update } });
  };

  const pickDocument = async (types: UploadOptions['fileType']) => {
    const sent = await count(sendDocument(module, types, maxSize));
    if (sent) addFile(sent);
    return sent;
  };

  return {
    handleImagePicker,
    handleCropPicker,
    handleVideoPicker,
    handleRecordPicker,
    handleFilePicker: () => pickDocument(fileType),
    handleAudioFilePicker: () => pickDocument('audio/*'),
    upload: (given: LocalFile, key = '') => uploadFile(module, given, key),
    photo,
    video,
    audio,
    file,
    /** Something is still on its way: what is sent now would go without it. */
    isUploading: waiting > 0,
  };
}

/** Runs tasks one at a time, in the order in which they came. */
function createLine() {
  let last: Promise<void> = Promise.resolve();
  return (task: () => Promise<void>) => {
    last = last.then(task);
    return last;
  };
}
