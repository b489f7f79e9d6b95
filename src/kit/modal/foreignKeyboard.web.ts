/** A browser makes the window smaller by itself. */
export const useForeignKeyboard = () => 0;
