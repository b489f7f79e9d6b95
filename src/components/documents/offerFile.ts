import { openWebAddress } from '#/device/openOutside';
import { alert } from '#/kit';
import { copy } from './copy';

/** Says that `name` has been exported, and offers to download the file in the phone's browser or to copy its address. */
export const offerFile = (address: string, name = '') =>
  alert({
    title: '提示',
    content: `${name}导出完成，请下载或复制链接至浏览器中打开查看`,
    actions: [
      { text: '复制链接', isQuiet: true, onPress: () => copy(address) },
      { text: '下载', onPress: () => void download(address) },
    ],
  });

const download = (address: string) =>
  openWebAddress(address).catch(() => alert({ content: `Don't know how to open this URL: ${address}` }));
