/** A browser plays whatever the user starts. */
export const prepareToPlay = () => {};
