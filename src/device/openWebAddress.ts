import { Linking } from 'react-native';
import { isUrl } from '#/utils/text';

/** Opens a page or a file of the web outside of the app. */
export async function openWebAddress(address: string) {
  if (!isUrl(address)) throw new Error(`Not a web address: ${address}`);
  await Linking.openURL(address);
}
