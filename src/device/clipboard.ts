import { setStringAsync } from 'expo-clipboard';

/** Lays a text ready to be pasted elsewhere. */
export async function copyText(text: string) {
  if (!(await setStringAsync(text))) throw new Error('It could not be copied');
}
