import { useAction } from '#/components/requests/useAction';
import { saveToAlbum, writePicture } from '#/device/album';
import { toast } from '#/kit';
import { fileName } from '#/utils/fileName';
import { platformTime } from '#/utils/platformTime';
import { getStoragePermissions } from './permissions';

type Options = {
  /** Requests the picture of the code from the platform, as a data URL. */
  requestCode: () => Promise<string>;
  /** The picture's file name, to which the time of saving is added. */
  name: string;
  /** Called when the download starts; the user may have to allow it first. */
  onStart?: () => void;
};

/** Saves a code, such as a QR code, as a picture to the phone's photo album. */
export function useCodeDownload({ requestCode, name, onStart }: Options) {
  const saving = useAction(
    async () => {
      const code = await requestCode();
      try {
        const picture = await writePicture(
          code.replace('data:image/png;base64,', ''),
          fileName(`${name}${platformTime()}.png`),
        );
        await saveToAlbum(picture);
      } catch {
        toast.middle('下载失败');
        return false;
      }
    },
    { success: '已经下载到相册' },
  );
  const run = () =>
    getStoragePermissions(() => {
      void saving.run();
      onStart?.();
    });
  return { run, isBusy: saving.isBusy };
}
