import { getStoragePermissions } from '#/components/media/permissions';
import { useAction } from '#/components/requests/useAction';
import { saveToAlbum, writePicture } from '#/device/album';
import { toast } from '#/kit';
import { getQRcodeBase64 } from '#/services/requests/contacts';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { userStore } from '#/store/userStore';
import { fileName } from '#/utils/fileName';

/**
 * Puts an invitation's code into the phone's photo album: that of a class, or without one that of the school for new
 * staff. `onStart` hears when it has begun, which the user may have to allow first.
 */
export function useCodeDownload(joined?: SelectedClass, onStart?: () => void) {
  const { instId, instName } = userStore();
  const saving = useAction(
    async () => {
      const code = await getQRcodeBase64({ instId, instName, ...joined });
      const name = `${joined ? `邀请学生-${joined.className}` : '邀请老师'}${Date.now()}.png`;
      try {
        await saveToAlbum(await writePicture(code.replace('data:image/png;base64,', ''), fileName(name)));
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
