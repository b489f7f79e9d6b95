import { named } from './blobAddress.web';

/** What the user picked is the page's own already: it needs a name, no copy. */
export const temporaryCopy = async (source: string, name: string) => named(source, name);
