import { initialWindowMetrics } from 'react-native-safe-area-context';
import { settings } from '#/settings';

const isIOS = settings.os === 'ios';
const insets = initialWindowMetrics?.insets;

/** The space of the home indicator. */
export const BOTTOM_MENU_BAR_HEIGHT = insets?.bottom ?? 0;

/** A notch needs at least 44 above the content; the status bar of other devices takes 20 to 24. */
export const IsIPhoneX = isIOS && (insets?.top ?? 0) >= 44;

export function isIPhoneXPaddTop(n: number) {
  if (!isIOS) return Math.floor(n);
  return Math.floor(n) + (IsIPhoneX ? 44 : 20);
}

export function keyboardShowViewScroll() {
  return isIOS && BOTTOM_MENU_BAR_HEIGHT > 0;
}
