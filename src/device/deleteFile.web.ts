/** Frees the memory of a blob. */
export const deleteFile = (uri: string) => URL.revokeObjectURL(uri.split('#')[0] ?? '');
