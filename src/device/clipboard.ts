import { setStringAsync } from 'expo-clipboard';

export async function copyText(text: string) {
  if (!(await setStringAsync(text))) throw new Error('It could not be copied');
}
