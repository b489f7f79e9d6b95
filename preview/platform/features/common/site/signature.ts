import { randomUUID } from 'node:crypto';
import { read, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import type { World } from '../../../core/world.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';
import { storeObject } from '../../../storage/store.ts';

/** Signing by hand: the page stores the picture and posts its address to the app. */
export const signaturePage = (world: World) => sitePage(world, '签名', pad(world, saveButton));

/** Signing by hand within a form of the app, which has a button of its own. */
export const signatureField = (world: World) => sitePage(world, '签名', pad(world));

export function storeSignature(world: World, body: unknown) {
  const { picture } = read(body, { picture: text('签名', 5_000_000) });
  const [, base64] = picture.match(/^data:image\/png;base64,([\w+/=]+)$/) ?? [];
  if (!base64) return refuse(400, '签名格式不正确');
  return { url: storeObject(world, `/signatures/${randomUUID()}.png`, Buffer.from(base64, 'base64'), 'image/png') };
}

const saveButton = '<button id="save" class="main">保存</button>';

const pad = (world: World, button = '') => `
<style>
  body { display: flex; flex-direction: column; height: 100vh; background: #fff; }
  canvas { flex: 1; min-height: 0; margin: 12px 16px; border: 1px dashed #c3cad9; border-radius: 8px; touch-action: none; cursor: crosshair; }
  p { position: absolute; inset: 40% 0 auto; text-align: center; font-size: 18px; pointer-events: none; }
  footer { display: flex; justify-content: flex-end; align-items: center; gap: 12px; padding: 0 16px 12px; }
  output { flex: 1; color: #e34d59; font-size: 14px; }
  button { padding: 8px 28px; border: 1px solid #4e78ff; border-radius: 20px; background: #fff; color: #4e78ff; font: inherit; }
  button.main { background: #4e78ff; color: #fff; }
  [inert] button { opacity: 0.5; }
  /* A form has little room. */
  canvas:has(~ footer:not(:has(#save))) { margin: 8px 16px 6px; }
  footer:not(:has(#save)) { padding-bottom: 4px; }
  footer:not(:has(#save)) button { padding: 2px 16px; font-size: 14px; }
</style>
<canvas aria-label="签名区"></canvas>
<p>请在此处签名</p>
<footer><output></output><button id="clear">清除</button>${button}</footer>
${scriptTag(world, 'common/signature')}`;
