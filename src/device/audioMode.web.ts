/** A browser needs no preparation. */
export const prepareToPlay = () => {};
