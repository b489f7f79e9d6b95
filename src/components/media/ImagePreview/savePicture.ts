import { saveToAlbum } from '#/device/album';
import { downloadFile } from '#/device/downloadFile';
import { toast } from '#/kit';
import { parseTime } from '#/utils/dates';
import { platformTime } from '#/utils/platformTime';

/** Downloads a picture into the photo album. The time of saving is its file name. */
export async function savePicture(url: string) {
  const name = `${parseTime(platformTime(), '{y}-{m}-{d}_{h}-{i}-{s}')}.jpg`;
  const file = await downloadFile(url, name).catch(() => undefined);
  if (!file) return;
  const outcome = await saveToAlbum(file).then(
    () => '已保存到系统相册',
    (error) => `保存失败！\n${error instanceof Error ? error.message : error}`,
  );
  toast.hide();
  toast.bottom(outcome, 3000);
}
