import { Linking } from 'react-native';
import { showOnce } from '#/utils/showOnce';
import { isUrl } from '#/utils/text';

/** Opens an address in the app that it's meant for, such as the browser or the dialer. Fails where there is none. */
export const openOutside = showOnce(async (address: string) => void (await Linking.openURL(address)));

/** Opens a web address in the browser. Any other address fails, because it may come from a text written by others. */
export async function openWebAddress(address: string) {
  if (!isUrl(address)) throw new Error(`Not a web address: ${address}`);
  await openOutside(address);
}

/** Opens the phone's settings of this app. A browser has none: it fails there. */
export const openAppSettings = showOnce(async () => Linking.openSettings());
