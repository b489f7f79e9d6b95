import { copyText } from '#/device/clipboard';
import { openWebAddress } from '#/device/openOutside';
import { alert, toast } from '#/kit';

/** A file has been made of `what`: the phone's browser downloads it, or its address is copied. */
export const offerFile = (address: string, what = '') =>
  alert({
    title: '提示',
    content: `${what}导出完成，请下载或复制链接至浏览器中打开查看`,
    actions: [
      { text: '复制链接', isQuiet: true, onPress: () => void copyText(address).then(() => toast.middle('复制成功')) },
      { text: '下载', onPress: () => void download(address) },
    ],
  });

const download = (address: string) =>
  openWebAddress(address).catch(() => alert({ content: `Don't know how to open this URL: ${address}` }));
