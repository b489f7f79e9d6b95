import { openPickerMedia, type PickerOptions } from '#/services/host';
import { openOnce } from '#/utils/openOnce';

/** What the user picks in the host's picker. One that is closed without a choice fails, which is answered with nothing. */
export const pickMedia = openOnce(async (options?: Partial<PickerOptions>) => {
  try {
    return (await openPickerMedia(options)) ?? [];
  } catch {
    return undefined;
  }
});
