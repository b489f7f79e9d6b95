import { hasMediaPicker, openPickerMedia, type PickerOptions } from '#/services/host';
import { openOnce } from '#/utils/openOnce';
import { uploadNotice } from './uploadNotice';

/** What the user picks in the host's picker. One that is closed without a choice fails, which is answered with nothing. */
export const pickMedia = openOnce(async (options?: Partial<PickerOptions>) => {
  if (!hasMediaPicker()) return uploadNotice.fail('当前版本无法选取图片和视频，请升级App');
  try {
    return (await openPickerMedia(options)) ?? [];
  } catch {
    return undefined;
  }
});
