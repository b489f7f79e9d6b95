import { Linking } from 'react-native';
import { toast } from '#/kit';
import { showOnce } from '#/utils/showOnce';

/** Opens the phone's dialer. */
export const call = showOnce((mobile: string) => {
  if (!mobile) return toast.middle('没有手机号码');
  Linking.openURL(`tel:${encodeURIComponent(mobile)}`).catch(() => toast.middle('无法拨打电话'));
});
