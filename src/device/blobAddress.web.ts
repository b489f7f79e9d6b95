/**
 * The local address of a file that the browser holds. Its name rides behind a "#", where the browser ignores it, so
 * that the address ends in an extension as a phone's does.
 */
export const blobAddress = (blob: Blob, name: string) => named(URL.createObjectURL(blob), name);

export const named = (address: string, name: string) => `${address.split('#')[0]}#${encodeURIComponent(name)}`;
