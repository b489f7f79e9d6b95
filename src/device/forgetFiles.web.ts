/** A page writes no files. */
export const forgetFiles = () => {};
