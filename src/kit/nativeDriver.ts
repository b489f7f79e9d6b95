/** For `useNativeDriver`: opacity and transforms are animated without the JavaScript thread. */
export const nativeDriver = true;
