import { useAction } from '#/components/requests/useAction';
import { saveToAlbum, writePicture } from '#/device/album';
import { toast } from '#/kit';
import { fileName } from '#/utils/fileName';
import { platformTime } from '#/utils/platformTime';
import { getStoragePermissions } from './permissions';

type Options = {
  /** Returns the code that the platform has drawn, as a data address. */
  ask: () => Promise<string>;
  /** What the picture is called, before the time of saving. */
  name: string;
  /** Hears when it has begun, which the user may have to allow first. */
  onStart?: () => void;
};

/** Puts a code to be scanned into the phone's photo album. */
export function useCodeDownload({ ask, name, onStart }: Options) {
  const saving = useAction(
    async () => {
      const code = await ask();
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
