import { hasMediaPicker, openPickerMedia, type PickerOptions } from '#/services/host';
import { openOnce } from '#/utils/openOnce';
import { uploadToast } from './uploadToast';

/** Returns what the user picks in the host's picker, or undefined if they close it: the host reports that as a failure. */
export const pickMedia = openOnce(async (options?: Partial<PickerOptions>) => {
  if (!hasMediaPicker()) return uploadToast.fail('当前版本无法选取图片和视频，请升级App');
  try {
    return (await openPickerMedia(options)) ?? [];
  } catch {
    return undefined;
  }
});
