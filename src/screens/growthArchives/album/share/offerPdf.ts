/*
 * Asks whether to open a finished PDF in the browser or copy its link. If opening fails, a second
 * dialog shows the address.
 */
import { setStringAsync } from 'expo-clipboard';
import { openWebAddress } from '#/device/openWebAddress';
import { alert, toast } from '#/kit';

/** The album's PDF is there: the phone's browser opens it. */
export function offerPdf(address: string, name: string) {
  const download = () =>
    openWebAddress(address).catch(() => alert({ content: `Don't know how to open this URL: ${address}` }));
  // The toast waits for the clipboard, so a failed copy isn't reported as done.
  const copy = async () => {
    await setStringAsync(address);
    toast.middle('复制成功');
  };
  alert({
    title: '提示',
    content: `${name}档案导出完成，请下载或复制链接至浏览器中打开查看`,
    actions: [
      { text: '下载', onPress: () => void download() },
      { text: '复制链接', onPress: () => void copy() },
    ],
  });
}
