/*
 * Draws a page from a template and keeps its content in step with the app. A tap goes to the app
 * as a message; an answer with that `id` is merged into `content`, which is then redrawn and sent
 * back whole. A message without an `id` chooses the template and its first content.
 */
import { onAppMessage, tellApp } from '../../../site/browser/app.ts';
import type { ClassPage } from '../records.ts';
import { groupPhoto, newWall, photoWall, teachersFilm } from './composedPages.ts';
import { draw, onTouch } from './touches.ts';

type Content = ClassPage['content'];

const templates: Record<string, (content: Content) => string> = {
  photoGallery: photoWall,
  groupPhoto,
  teacherWish: teachersFilm,
};

let template: string | undefined;
let content: Content = {};

function show(next: Content) {
  content = next;
  draw(templates[template ?? '']?.(content) ?? '');
}

/** Sends the whole content after each change: the app saves the last one. */
function change(next: Content) {
  show(next);
  tellApp({ modify: true, data: content });
}

onTouch((touched) => {
  if (touched.id === 'film') tellApp({ id: 'film', mediaType: 'video' });
  else tellApp({ ...touched, ...(touched.id === 'words' && { multiline: true }) });
});

onAppMessage(({ id, ...message }) => {
  if (typeof id === 'string') {
    const { mediaType: _, ...changes } = message;
    return change({ ...content, [id]: { ...content[id], ...changes } });
  }
  if (typeof message.template !== 'string') return;
  // Must be read before the next line sets `template`: it is undefined only until the first
  // template arrives, and only later ones are reported back.
  const isReset = template !== undefined;
  template = message.template;
  const initialContent = { ...(message.data as Content) };
  const isEmpty = Object.keys(initialContent).length === 0;
  const newContent = isEmpty && Array.isArray(message.extendData) ? newWall(message.extendData) : initialContent;
  if (isReset) change(newContent);
  else show(newContent);
});
