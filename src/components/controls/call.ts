import { openOutside } from '#/device/openOutside';
import { toast } from '#/kit';

/** Opens the phone's dialer. */
export function call(mobile: string) {
  if (!mobile) return toast.middle('没有手机号码');
  openOutside(`tel:${encodeURIComponent(mobile)}`)?.catch(() => toast.middle('无法拨打电话'));
}
