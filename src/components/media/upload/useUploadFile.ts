import { useEffect, useRef, useState } from 'react';
import { navigate } from '#/components/navigation/navigate';
import { deleteFile } from '#/device/deleteFile';
import { pickDocument } from '#/device/pickDocument';
import { confirm } from '#/kit';
import { createLine } from '#/utils/createLine';
import { openCropper } from './ImageCropper';
import { pickMedia } from './pickMedia';
import { sendDocument } from './sendDocument';
import { sendPicture, sendReadyPicture } from './sendPicture';
import { sendVideo } from './sendVideo';
import { type UploadedFile, uploadFile } from './uploadFile';
import { uploadNotice } from './uploadNotice';
import type { LocalFile } from './uploadObs';

type UploadOptions = {
  /** The feature's folder in the object store. */
  module: string;
  /** The largest document that may be picked, in bytes. */
  maxSize?: number;
  /** The MIME types that `handleFilePicker` offers. */
  fileType?: string | string[];
};

/**
 * Hears of a stored file, once. The screen may have changed since the file was picked, or lie under another one: a list
 * grows by `setList((list) => [...list, file])`.
 */
type Receive = (file: UploadedFile) => void;

/**
 * Picks and stores media for a screen. Each picker is told who receives what it brings; what has begun goes on when the
 * screen freezes or closes.
 */
export function useUploadFile({ module, maxSize, fileType }: UploadOptions) {
  const [inTurn] = useState(createLine);
  const [waiting, setWaiting] = useState(0);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const count = <Sent>(sending: Promise<Sent>) => {
    setWaiting((before) => before + 1);
    return sending.finally(() => setWaiting((before) => before - 1));
  };

  /** Pictures come one by one, in the order in which they were picked: of two for one place, the later one stays. */
  const handleImagePicker = async (maxSelectedAssets: number, onPhoto: Receive, singleSelectedMode = false) => {
    const pictures = (await pickMedia({ mediaType: 'image', maxSelectedAssets, singleSelectedMode })) ?? [];
    for (const { realPath, path = '' } of pictures) {
      const sending = inTurn(async () => {
        if (!isOpen.current) return; // who has left the screen waits for no more of them
        const sent = await sendPicture(module, realPath || path);
        if (sent) onPhoto(sent);
      });
      void count(sending);
    }
    void inTurn(async () => uploadNotice.hide());
  };

  const handleCropPicker = async (width: number, height: number, onPhoto: Receive) => {
    const [picked] = (await pickMedia({ mediaType: 'image', singleSelectedMode: true })) ?? [];
    const path = picked?.path || picked?.realPath;
    if (!path) return;
    const cropAndSend = async () => {
      const picture = await openCropper(path, { width, height });
      if (!picture) return;
      uploadNotice.show();
      await inTurn(async () => {
        const sent = await sendReadyPicture(module, picture);
        if (sent) onPhoto(sent);
        uploadNotice.hide();
      });
    };
    // Cutting takes its time, too: who leaves meanwhile would lose the picture.
    await count(cropAndSend()).catch(() => uploadNotice.fail('图片裁剪失败，请检查图片格式'));
  };

  const handleVideoPicker = async (onVideo: Receive) => {
    const [picked] = (await pickMedia({ mediaType: 'video', maxVideoDuration: 360 })) ?? [];
    const sent = picked && (await count(sendVideo(module, picked)));
    if (sent) onVideo(sent);
  };

  const handleRecordPicker = (onAudio: Receive) => {
    const update = async (uri: string): Promise<void> => {
      const file = { uri, name: 'file.mp4', type: 'audio/aac', size: 0 };
      const sent = await count(uploadFile(module, file)).catch(() => undefined);
      // What was said can't be picked once more; who has left the screen has given it up.
      if (!sent && isOpen.current && (await confirm(failedVoice))) return update(uri);
      if (sent) onAudio(sent);
      deleteFile(uri);
    };
    navigate('CommonStack', { screen: 'AudioRecorderScreen', params: { update } });
  };

  const pickFile = async (types: UploadOptions['fileType'], onFile: Receive) => {
    const picked = await pickDocument(types).catch(() => uploadNotice.fail('无法选取文件，请重试'));
    const sent = picked && (await count(sendDocument(module, picked, maxSize)));
    if (sent) onFile(sent);
  };

  return {
    handleImagePicker,
    handleCropPicker,
    handleVideoPicker,
    handleRecordPicker,
    handleFilePicker: (onFile: Receive) => pickFile(fileType, onFile),
    handleAudioFilePicker: (onFile: Receive) => pickFile('audio/*', onFile),
    /** A copy that was made for it, such as a resized picture, is the caller's to delete. */
    upload: (given: LocalFile, key = '') => uploadFile(module, given, key),
    /** Something is still on its way: what is sent now would go without it. */
    isUploading: waiting > 0,
  };
}

const failedVoice = { title: '提示', content: '录音上传失败，是否重试？', confirmText: '重试', cancelText: '放弃' };
