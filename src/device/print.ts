import { File, Paths } from 'expo-file-system';
import { printAsync, printToFileAsync } from 'expo-print';
import { within } from '#/utils/within';

/** A4, in points. Letters keep their size, whatever the user has set for the phone's. */
const paper = { width: 595, height: 842, textZoom: 100 };
/** How long a document may take, in ms. A phone that runs out of memory over it never says so. */
const PATIENCE = 60_000;

/**
 * Opens the phone's print dialog. It is given no file: Android reads one long after it has answered, and ends the app where
 * that has gone.
 */
export async function printHtml(html: string): Promise<void> {
  try {
    await printAsync({ html, ...paper });
  } catch (error) {
    const isCancelled = (error as { code?: unknown }).code === 'ERR_PRINT_INCOMPLETE'; // as an iPhone says it
    if (!isCancelled) throw error;
  }
}

/** Writes HTML as a PDF file, and returns its local address. */
export async function writePdf(html: string, name: string): Promise<string> {
  const { uri } = await within(PATIENCE, printToFileAsync({ html, ...paper }));
  const file = new File(uri);
  await file.move(new File(Paths.cache, name), { overwrite: true });
  return file.uri;
}
