/*
 * Builds the editor page: the styles, a toolbar made from a table of tools, an empty article and
 * the browser script. That script turns the article into the editor, and the text itself comes
 * later in a message from the app.
 */
import type { World } from '../../../core/world.ts';
import { lineIcon } from '../../../site/lineIcon.ts';
import { richTextStyle, scriptTag, sitePage } from '../../../site/page.ts';

/** An editor for text with headings, lists, pictures and videos. The app uploads the files that are inserted. */
export const editorPage = (world: World) => sitePage(world, '编辑', body(world));

/**
 * Value, label and icon of each button. The script looks the value up in its formats, handles undo
 * itself and sends other values to the app as an action.
 */
const tools = [
  ['bold', '加粗', 'text-b'],
  ['title', '标题', 'text-h-one'],
  ['subtitle', '小标题', 'text-h-two'],
  ['bullets', '列表', 'list-bullets'],
  ['numbers', '编号', 'list-numbers'],
  ['undo', '撤销', 'arrow-u-up-left'],
  ['imageUpload', '插入图片', 'image'],
  ['videoUpload', '插入视频', 'video-camera'],
];

/**
 * The 69px are the buttons' 44, the border's 1 and twice 12 of padding.
 */
const body = (world: World) => `
<style>
  ${richTextStyle}
  body { background: #fff; }
  nav { position: sticky; top: 0; z-index: 1; display: flex; justify-content: space-around; border-bottom: 1px solid #eceff5; background: #fff; }
  button { width: 40px; height: 44px; padding: 10px; border: 0; border-radius: 8px; background: none; color: #4a5568; }
  button[aria-pressed=true] { background: #eef3ff; color: #4e78ff; }
  svg { display: block; width: 100%; height: 100%; }
  .tiptap { min-height: calc(100vh - 69px); padding: 12px 16px; outline: 0; }
  .empty::before { content: '请输入内容'; position: absolute; padding: 12px 16px; color: #b3bac8; pointer-events: none; }
  .ProseMirror-selectednode { outline: 2px solid #4e78ff; }
</style>
<nav>${tools.map(([value = '', label = '', icon = '']) => `<button value="${value}" aria-label="${label}">${lineIcon(icon)}</button>`).join('')}</nav>
<article></article>
${scriptTag(world, 'notice/editor')}`;
