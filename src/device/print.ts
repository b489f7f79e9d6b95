import { File, Paths } from 'expo-file-system';
import { printAsync, printToFileAsync } from 'expo-print';
import { withTimeout } from '#/utils/withTimeout';

/** A4, in points. `textZoom` keeps the size of the text independent of the phone's font size. */
const paper = { width: 595, height: 842, textZoom: 100 };
/**
 * How long creating a PDF may take, in ms.
 *
 * Workaround: expo-print never answers if an iPhone runs out of memory. Remove it when `printToFileAsync` fails then.
 */
const PDF_TIMEOUT = 60_000;

/**
 * Opens the phone's print dialog. Gets HTML instead of a file: Android reads a file long after this call has returned, and ends
 * the app if the file is gone.
 */
export async function printHtml(html: string): Promise<void> {
  try {
    await printAsync({ html, ...paper });
  } catch (error) {
    const isCancelled = (error as { code?: unknown }).code === 'ERR_PRINT_INCOMPLETE'; // reported by an iPhone
    if (!isCancelled) throw error;
  }
}

/** Writes HTML as a PDF file, and returns its local address. */
export async function writePdf(html: string, name: string): Promise<string> {
  const { uri } = await withTimeout(PDF_TIMEOUT, printToFileAsync({ html, ...paper }));
  const file = new File(uri);
  await file.move(new File(Paths.cache, name), { overwrite: true });
  return file.uri;
}
