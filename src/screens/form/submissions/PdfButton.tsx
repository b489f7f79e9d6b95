import { useAction } from '#/components/requests/useAction';
import { copyText } from '#/device/clipboard';
import { openWebAddress } from '#/device/openWebAddress';
import { alert, Button, toast } from '#/kit';
import { getPdf } from '#/screens/form/requests';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';

/** Has a file made of what was handed in. */
export function PdfButton({ submitId }: { submitId: Id }) {
  const token = userStore((user) => user.Authorization);
  const exporting = useAction(() => getPdf(webUrl`/form/pdf?submitId=${submitId}&authorization=${token}`), {
    next: offer,
  });
  return <Button title="下载PDF" width={px(100)} loading={exporting.isBusy} onPress={exporting.run} />;
}

const offer = (address: string) =>
  alert({
    title: '提示',
    content: '导出完成，请下载或复制链接至浏览器中打开查看',
    actions: [
      { text: '复制链接', isQuiet: true, onPress: () => void copyText(address).then(() => toast.middle('复制成功')) },
      { text: '下载', onPress: () => void open(address) },
    ],
  });

const open = (address: string) =>
  openWebAddress(address).catch(() => alert({ content: `Don't know how to open this URL: ${address}` }));
