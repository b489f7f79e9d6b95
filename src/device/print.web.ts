import { blobAddress } from './blobAddress.web';

/** Prints a hidden frame, because the page itself is the app. */
export async function printHtml(html: string): Promise<void> {
  const frame = document.createElement('iframe');
  frame.title = '打印';
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0';
  frame.srcdoc = html;
  const isLoaded = new Promise((done) => frame.addEventListener('load', done));
  document.body.append(frame);
  await isLoaded;
  frame.contentWindow?.addEventListener('afterprint', () => frame.remove());
  frame.contentWindow?.print();
}

/** A page can't create a PDF: the preview's server does. */
export async function writePdf(html: string, name: string): Promise<string> {
  const answer = await fetch('/preview/pdf', { method: 'POST', body: html });
  if (!answer.ok) throw new Error(await answer.text());
  return blobAddress(await answer.blob(), name);
}
