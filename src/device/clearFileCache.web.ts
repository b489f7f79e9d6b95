/** In a browser the screens write no files. */
export const clearFileCache = () => {};
