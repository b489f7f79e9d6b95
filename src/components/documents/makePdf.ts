import type { PickedDocument } from '#/device/pickDocument';
import { writePdf } from '#/device/print';
import { fileName } from '#/utils/fileName';
import type { Html } from '#/utils/html';
import { toastOnError } from './toastOnError';
import { withPictures } from './withPictures';

/** Writes a document as a PDF file, which `uploadTemporary` can upload. Returns undefined after telling the user of a failure. */
export async function makePdf(title: string, document: Html): Promise<PickedDocument | undefined> {
  const name = fileName(`${title}.pdf`);
  const html = await withPictures(document);
  const uri = html && (await toastOnError(writePdf(html, name), 'PDF生成失败，请稍后再试'));
  return uri ? { uri, name, type: 'application/pdf' } : undefined;
}
