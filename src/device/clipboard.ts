import { setStringAsync } from 'expo-clipboard';

/** Lays a text ready to be pasted elsewhere. */
export const copyText = (text: string) => setStringAsync(text);
