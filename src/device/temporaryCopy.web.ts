import { named } from './blobAddress.web';

/** In a browser the picked file is a blob already: it only gets the name. */
export const temporaryCopy = async (source: string, name: string) => named(source, name);
