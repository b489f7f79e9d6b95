/** Gives back the memory of a file that the page holds. */
export const deleteFile = (uri: string) => URL.revokeObjectURL(uri.split('#')[0] ?? '');
