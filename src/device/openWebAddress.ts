import { Linking } from 'react-native';
import { showOnce } from '#/utils/showOnce';
import { isUrl } from '#/utils/text';

/** Opens a page or a file of the web outside of the app. */
export const openWebAddress = showOnce(async (address: string) => {
  if (!isUrl(address)) throw new Error(`Not a web address: ${address}`);
  await Linking.openURL(address);
});
