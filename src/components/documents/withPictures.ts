import type { Html } from '#/utils/html';
import { toastOnError } from './toastOnError';

/** How long a picture may take, in ms. */
const TIMEOUT = 20_000;

/**
 * Returns a document's HTML with its pictures embedded. Otherwise a phone would leave out a picture that doesn't load, and a
 * contract would lack its signature. If a picture fails, it tells the user and returns undefined.
 */
export async function withPictures(document: Html): Promise<string | undefined> {
  const parts = String(document).split(/(<img\s[^>]*?src=")(https?:[^"]+)/);
  const embedded = Promise.all(
    parts.map((part, index) => (index % 3 === 2 ? loadAsDataUrl(unescapeHtml(part)) : part)),
  );
  return (await toastOnError(embedded, '图片加载失败，请检查网络后重试'))?.join('');
}

/** Undoes the HTML escaping of an address. */
const unescapeHtml = (text: string) =>
  text.replaceAll('&amp;', '&').replace(/&#(\d+);/g, (_, code) => String.fromCharCode(code));

async function loadAsDataUrl(address: string) {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIMEOUT);
  try {
    const answer = await fetch(address, { signal: abort.signal });
    if (!answer.ok) throw new Error(`${answer.status} from ${address}`);
    const bytes = new Uint8Array(await answer.arrayBuffer());
    const [type = 'image/png'] = answer.headers.get('content-type')?.match(/^image\/[\w.+-]+/) ?? [];
    return `data:${type};base64,${base64(bytes)}`;
  } finally {
    clearTimeout(timer);
  }
}

function base64(bytes: Uint8Array) {
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
}
