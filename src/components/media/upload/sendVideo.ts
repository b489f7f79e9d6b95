import { deleteFile } from '#/device/deleteFile';
import type { VideoFacts } from '#/device/mediaTypes';
import { temporaryCopy } from '#/device/temporaryCopy';
import { compressVideo, videoFacts } from '#/device/video';
import { hideGlobalModal, showGlobalModal } from '#/kit';
import type { PickedMedia } from '#/services/host';
import { useObsStore } from '#/store/useObsStore';
import { getVideoThumbnail } from '#/utils/thumbnails';
import { UploadProgress } from './UploadProgress';
import { type UploadedFile, uploadTemporary } from './uploadFile';
import { uploadToast } from './uploadToast';

type Video = { uri: string; facts: VideoFacts };

const MB = 1024 * 1024;
/** A larger video is compressed before it is uploaded. */
const MAX_UNCOMPRESSED = 10 * MB;
/** The largest video that may be uploaded if it can't be compressed. */
const MAX_SIZE = 200 * MB;
const MAX_DURATION = 6 * 60 * 1000;

/** Checks a picked video, compresses a large one, and uploads it. If it fails, it tells the user why and returns undefined. */
export async function sendVideo(module: string, picked: PickedMedia): Promise<UploadedFile | undefined> {
  const source = picked.realPath || picked.path;
  if (!source) return uploadToast.fail('请选择视频');
  useObsStore.getState().setProgress(0);
  uploadToast.show('上传中...');

  let hideProgress = () => {};
  let copy = '';
  try {
    copy = await temporaryCopy(source, picked.fileName || source.split('/').at(-1) || 'file.mp4');
    let video: Video = { uri: copy, facts: await videoFacts(copy) };
    if (video.facts.duration > MAX_DURATION) return uploadToast.fail('视频长度不能超过6分钟');

    const size = video.facts.size || picked.size || 0;
    if (size > MAX_UNCOMPRESSED) {
      uploadToast.hide(); // the progress says the same
      hideProgress = showProgress();
      const compressed = await compress(video);
      if (compressed) video = compressed;
      else {
        hideProgress();
        if (size > MAX_SIZE) return uploadToast.fail('文件太大，请使用压缩工具压缩后上传');
      }
    }

    const { fileName, mime } = picked;
    const file = await uploadTemporary(module, {
      uri: video.uri,
      name: fileName || 'file.mp4',
      type: mime || 'video/mp4',
      size: video.facts.size,
    });
    uploadToast.hide();
    return { ...file, cover: getVideoThumbnail(file.url) };
  } catch {
    return uploadToast.fail('上传失败');
  } finally {
    hideProgress();
    deleteFile(copy);
  }
}

async function compress(video: Video): Promise<Video | undefined> {
  let uri: string;
  try {
    uri = await compressVideo(video.uri, useObsStore.getState().setProgress);
  } catch {
    return undefined;
  }
  // If the compressed video can't be read, the original is uploaded.
  return videoFacts(uri).then(
    (facts) => ({ uri, facts }),
    () => {
      deleteFile(uri);
      return video;
    },
  );
}

/** Shows the progress until the returned function is called. */
function showProgress() {
  const modalKey = 'progress-modal';
  showGlobalModal({ modalKey, Component: UploadProgress });
  let isShown = true;
  return () => {
    if (isShown) hideGlobalModal(modalKey);
    isShown = false;
  };
}
