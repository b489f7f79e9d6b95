import { offerFile } from '#/components/documents/offerFile';
import { useAction } from '#/components/requests/useAction';
import { Button } from '#/kit';
import { getPdf } from '#/screens/form/requests';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';

/** Creates a PDF of a submission and offers it to the user. */
export function PdfButton({ submitId }: { submitId: Id }) {
  const exporting = useAction(() => getPdf(submitId), { next: (address) => offerFile(address) });
  return <Button title="下载PDF" width={px(100)} loading={exporting.isBusy} onPress={exporting.run} />;
}
