import { offerFile } from '#/components/media/offerFile';
import { useAction } from '#/components/requests/useAction';
import { Button } from '#/kit';
import { getPdf } from '#/screens/form/requests';
import { type Id, webUrl } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';

/** Has a file made of what was handed in. */
export function PdfButton({ submitId }: { submitId: Id }) {
  const token = userStore((user) => user.Authorization);
  const exporting = useAction(() => getPdf(webUrl`/form/pdf?submitId=${submitId}&authorization=${token}`), {
    next: (address) => offerFile(address),
  });
  return <Button title="下载PDF" width={px(100)} loading={exporting.isBusy} onPress={exporting.run} />;
}
