import { Linking } from 'react-native';
import { toast } from '#/kit';

/** Opens the phone's dialer. */
export function call(mobile: string) {
  if (!mobile) return toast.middle('没有手机号码');
  Linking.openURL(`tel:${encodeURIComponent(mobile)}`).catch(() => toast.middle('无法拨打电话'));
}
