import { useEffect, useRef, useState } from 'react';
import { navigate } from '#/components/navigation/navigate';
import { deleteFile } from '#/device/deleteFile';
import { pickDocument } from '#/device/pickDocument';
import { confirm } from '#/kit';
import { createQueue } from '#/utils/createQueue';
import { openCropper } from './ImageCropper';
import { pickMedia } from './pickMedia';
import { sendDocument } from './sendDocument';
import { sendPicture, sendReadyPicture } from './sendPicture';
import { sendVideo } from './sendVideo';
import { type UploadedFile, uploadFile } from './uploadFile';
import type { LocalFile } from './uploadObs';
import { uploadToast } from './uploadToast';

type UploadOptions = {
  /** The feature's folder in the object store. */
  module: string;
  /** The largest document that may be picked, in bytes. */
  maxSize?: number;
  /** The MIME types that `handleFilePicker` offers. */
  fileType?: string | string[];
};

/**
 * Called once for each uploaded file. The screen may have changed since the file was picked, or be covered by another one, so
 * add the file by `setList((list) => [...list, file])`.
 */
type OnUploaded = (file: UploadedFile) => void;

/**
 * Picks and uploads media for a screen. Each picker takes a callback for the uploaded files. An upload that has started
 * continues if the screen is covered or closed.
 */
export function useUploadFile({ module, maxSize, fileType }: UploadOptions) {
  const [enqueue] = useState(createQueue);
  const [uploadCount, setUploadCount] = useState(0);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const track = <Sent>(sending: Promise<Sent>) => {
    setUploadCount((before) => before + 1);
    return sending.finally(() => setUploadCount((before) => before - 1));
  };

  /** Uploads pictures one by one, in the order in which they were picked: if there is room for only one, the last one stays. */
  const handleImagePicker = async (maxSelectedAssets: number, onPhoto: OnUploaded, singleSelectedMode = false) => {
    const pictures = (await pickMedia({ mediaType: 'image', maxSelectedAssets, singleSelectedMode })) ?? [];
    for (const { realPath, path = '' } of pictures) {
      const sending = enqueue(async () => {
        if (!isOpen.current) return; // after the user has left the screen, the rest isn't needed
        const sent = await sendPicture(module, realPath || path);
        if (sent) onPhoto(sent);
      });
      void track(sending);
    }
    void enqueue(async () => uploadToast.hide());
  };

  const handleCropPicker = async (width: number, height: number, onPhoto: OnUploaded) => {
    const [picked] = (await pickMedia({ mediaType: 'image', singleSelectedMode: true })) ?? [];
    const path = picked?.path || picked?.realPath;
    if (!path) return;
    const cropAndSend = async () => {
      const picture = await openCropper(path, { width, height });
      if (!picture) return;
      uploadToast.show();
      await enqueue(async () => {
        const sent = await sendReadyPicture(module, picture);
        if (sent) onPhoto(sent);
        uploadToast.hide();
      });
    };
    // Cropping counts as uploading, too: a user who leaves the screen meanwhile would lose the picture.
    await track(cropAndSend()).catch(() => uploadToast.fail('图片裁剪失败，请检查图片格式'));
  };

  const handleVideoPicker = async (onVideo: OnUploaded) => {
    const [picked] = (await pickMedia({ mediaType: 'video', maxVideoDuration: 360 })) ?? [];
    const sent = picked && (await track(sendVideo(module, picked)));
    if (sent) onVideo(sent);
  };

  const handleRecordPicker = (onAudio: OnUploaded) => {
    const update = async (uri: string): Promise<void> => {
      const file = { uri, name: 'file.mp4', type: 'audio/aac', size: 0 };
      const sent = await track(uploadFile(module, file)).catch(() => undefined);
      // A recording can't be picked again, so the user can retry, unless they have left the screen.
      if (!sent && isOpen.current && (await confirm(retryQuestion))) return update(uri);
      if (sent) onAudio(sent);
      deleteFile(uri);
    };
    navigate('CommonStack', { screen: 'AudioRecorderScreen', params: { update } });
  };

  const pickFile = async (types: UploadOptions['fileType'], onFile: OnUploaded) => {
    const picked = await pickDocument(types).catch(() => uploadToast.fail('无法选取文件，请重试'));
    const sent = picked && (await track(sendDocument(module, picked, maxSize)));
    if (sent) onFile(sent);
  };

  return {
    handleImagePicker,
    handleCropPicker,
    handleVideoPicker,
    handleRecordPicker,
    handleFilePicker: (onFile: OnUploaded) => pickFile(fileType, onFile),
    handleAudioFilePicker: (onFile: OnUploaded) => pickFile('audio/*', onFile),
    /** If `file` is a copy made for the upload, such as a resized picture, the caller has to delete it. */
    upload: (file: LocalFile, key = '') => uploadFile(module, file, key),
    /** Something is still uploading: a form that is sent now would lack it. */
    isUploading: uploadCount > 0,
  };
}

const retryQuestion = { title: '提示', content: '录音上传失败，是否重试？', confirmText: '重试', cancelText: '放弃' };
