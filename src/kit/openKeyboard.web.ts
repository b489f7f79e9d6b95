/** A browser makes the window smaller by itself. */
export const useOpenKeyboard = () => 0;
export const useForeignKeyboard = useOpenKeyboard;
