import type { Html } from '#/utils/html';
import { orSay } from './orSay';

/** How long a picture may take, in ms. */
const LONGEST = 20_000;

/**
 * The text of a document that holds its pictures itself. A phone leaves the places of those empty that don't come, and a
 * contract would lack its signature: here that is a failure. When nothing comes back the user has been told why.
 */
export async function withPictures(document: Html): Promise<string | undefined> {
  const parts = String(document).split(/(<img\s[^>]*?src=")(https?:[^"]+)/);
  const whole = Promise.all(parts.map((part, place) => (place % 3 === 2 ? dataOf(plain(part)) : part)));
  return (await orSay(whole, '图片加载失败，请检查网络后重试'))?.join('');
}

/** An address as it was before it became a part of the markup. */
const plain = (text: string) =>
  text.replaceAll('&amp;', '&').replace(/&#(\d+);/g, (_, code) => String.fromCharCode(code));

async function dataOf(address: string) {
  const abort = new AbortController();
  const limit = setTimeout(() => abort.abort(), LONGEST);
  try {
    const answer = await fetch(address, { signal: abort.signal });
    if (!answer.ok) throw new Error(`${answer.status} from ${address}`);
    const bytes = new Uint8Array(await answer.arrayBuffer());
    const [type = 'image/png'] = answer.headers.get('content-type')?.match(/^image\/[\w.+-]+/) ?? [];
    return `data:${type};base64,${base64(bytes)}`;
  } finally {
    clearTimeout(limit);
  }
}

function base64(bytes: Uint8Array) {
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return btoa(text);
}
