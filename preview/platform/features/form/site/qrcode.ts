import { id, read, text } from '../../../core/fields.ts';
import type { Query } from '../../../core/request.ts';
import { qrCode } from '../../../site/qrCode.ts';

/** A QR code that opens a form when the app scans it, as a data URL. */
export function formCode(query: Query) {
  const { instanceId } = read(query, { instanceId: id('台账'), instanceName: text('台账名称') });
  const router = `rn://FormStack?initialRoute=SubmitScreen&instanceId=${instanceId}`;
  const code = qrCode(JSON.stringify({ message: '请使用APP扫码', fid: '20002', router }));
  return `data:image/png;base64,${code.toString('base64')}`;
}
