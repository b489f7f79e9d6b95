/** Whether the text holds an HTML element that begins and ends on one line. */
export function isRichText(text?: string | null) {
  return /<([a-zA-Z][a-zA-Z\d]*)\b[^>\n]*>.*<\/\1>/.test(text ?? '');
}

export function isUrl(text?: string | null) {
  return /^https?:\/\/[\w.]/.test(text ?? '');
}

/** Whether this is a Chinese mobile number, without spaces and country code. */
export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text);

/** The first characters of a longer text, followed by "...". */
export function shorten(text: string | null | undefined, length: number) {
  const whole = text ?? '';
  return whole.length > length ? `${whole.slice(0, length)}...` : whole;
}

/** Random letters and digits, for names and keys. Not safe for secrets. */
export function generateString(length = 16) {
  return Array.from({ length }, () => characters.charAt(Math.floor(Math.random() * characters.length))).join('');
}

export { generateString as randomStr };

const characters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
