/**
 * The local address of a blob. The file name is added after a "#", which the browser ignores, so that the address ends in an
 * extension as on a phone.
 */
export const blobAddress = (blob: Blob, name: string) => named(URL.createObjectURL(blob), name);

export const named = (address: string, name: string) => `${address.split('#')[0]}#${encodeURIComponent(name)}`;
