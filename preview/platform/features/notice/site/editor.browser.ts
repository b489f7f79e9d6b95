import { type ChainedCommands, Editor, Node } from '@tiptap/core';
import { Image } from '@tiptap/extension-image';
import { StarterKit } from '@tiptap/starter-kit';
import { onAppMessage, tellApp } from '../../../site/browser/app.ts';
import { cleanHtml } from '../../../site/browser/cleanHtml.ts';

const Video = Node.create({
  name: 'video',
  group: 'block',
  atom: true,
  addAttributes: () => ({ src: { default: null }, poster: { default: null } }),
  parseHTML: () => [{ tag: 'video[src]' }],
  renderHTML: ({ HTMLAttributes }) => ['video', { controls: '', playsinline: '', ...HTMLAttributes }],
});

const paper = document.querySelector('article') as HTMLElement;
const editor = new Editor({
  element: paper,
  extensions: [StarterKit.configure({ link: { openOnClick: false } }), Image, Video],
  editorProps: { attributes: { 'aria-label': '正文' } },
  // Without the empty line that the editor always keeps at the end.
  onUpdate: () => tellApp({ data: editor.getHTML().replace(/(<p><\/p>)+$/, '') }),
  onTransaction: () => showState(),
});

/** The command of each button, and the format that shows whether it is already applied. */
const formats: Record<string, { is: [string, object?]; set: (chain: ChainedCommands) => ChainedCommands }> = {
  bold: { is: ['bold'], set: (chain) => chain.toggleBold() },
  title: { is: ['heading', { level: 2 }], set: (chain) => chain.toggleHeading({ level: 2 }) },
  subtitle: { is: ['heading', { level: 3 }], set: (chain) => chain.toggleHeading({ level: 3 }) },
  bullets: { is: ['bulletList'], set: (chain) => chain.toggleBulletList() },
  numbers: { is: ['orderedList'], set: (chain) => chain.toggleOrderedList() },
};

const buttons = [...document.querySelectorAll('button')];
for (const button of buttons) {
  // The editor must keep the focus, or the next keys would be lost.
  button.addEventListener('pointerdown', (event) => event.preventDefault());
  button.addEventListener('click', () => {
    const format = formats[button.value];
    if (format) format.set(editor.chain().focus()).run();
    else if (button.value === 'undo') editor.chain().focus().undo().run();
    else tellApp({ action: button.value });
  });
}

function showState() {
  paper.classList.toggle('empty', editor.getHTML() === '<p></p>');
  for (const button of buttons) {
    const format = formats[button.value];
    if (format) button.setAttribute('aria-pressed', String(editor.isActive(...format.is)));
  }
}

const insert = (type: 'image' | 'video', src: string) =>
  editor
    .chain()
    .focus()
    .insertContent([{ type, attrs: { src } }, { type: 'paragraph' }])
    .scrollIntoView()
    .run();

onAppMessage(({ htmlContent, imageUrl, videoUrl }) => {
  if (typeof htmlContent === 'string') {
    // Undo must not remove the text that comes from the app.
    editor.chain().setMeta('addToHistory', false).setContent(cleanHtml(htmlContent), { emitUpdate: false }).run();
    // Moves the cursor to the end: files are inserted there if nobody has touched the text yet.
    editor.commands.setTextSelection(editor.state.doc.content.size);
  }
  if (typeof imageUrl === 'string') insert('image', imageUrl);
  if (typeof videoUrl === 'string') insert('video', videoUrl);
});
showState();
