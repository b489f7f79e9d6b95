/** For `useNativeDriver`: opacity and transforms move without the script thread. */
export const nativeDriver = true;
