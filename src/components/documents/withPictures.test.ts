/*
 * Checks that `withPictures` embeds picture addresses as data URLs, and gives up the whole
 * document when one picture fails. `fetch` and the toast are stubbed, so neither a network nor a
 * UI is needed.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { html } from '#/utils/html';
import { withPictures } from './withPictures';

/**
 * Hoisted because `vi.mock` runs before the file's other statements and its factory uses this.
 */
const showToast = vi.hoisted(() => vi.fn());
vi.mock('#/kit', () => ({ toast: { hide() {}, middle: showToast } }));

/**
 * In base64 the six bytes of `GIF89a` are `R0lGODlh`.
 */
const answer = (type: string) => new Response('GIF89a', { headers: { 'content-type': type } });

afterEach(() => vi.unstubAllGlobals());

test('each picture is loaded from its own address, and the content type from its server can’t add markup', async () => {
  // Only `image/gif` is kept, as the type match stops at the quote.
  const fetch = vi.fn(async (_address: string) => answer('image/gif" onerror="alert(1)'));
  vi.stubGlobal('fetch', fetch);
  const signature = 'https://media.example/sign.gif?key=a&time=1';
  const document = html`<p>src="https://a/b"</p><img alt="章" src="${signature}"><img src=""><a href="https://a/c">x</a>`;
  expect(await withPictures(document)).toBe(
    '<p>src="https://a/b"</p><img alt="章" src="data:image/gif;base64,R0lGODlh"><img src=""><a href="https://a/c">x</a>',
  );
  expect(fetch.mock.calls.map(([address]) => address)).toEqual([signature]);
});

test('if a picture can’t be loaded, the user sees a message and no document is returned', async () => {
  vi.stubGlobal('fetch', async (address: string) =>
    address.endsWith('seal.png') ? answer('image/png') : new Response('', { status: 404 }),
  );
  const picture = (name: string) => html`<img src="https://media.example/${name}.png">`;
  expect(await withPictures(html`${picture('seal')}`)).toContain('data:');
  // The seal loads here too, but one 404 is enough to lose the document.
  expect(await withPictures(html`${picture('seal')}${picture('signature')}`)).toBeUndefined();
  expect(showToast).toHaveBeenCalledExactlyOnceWith('图片加载失败，请检查网络后重试');
});
