/*
 * Shows a page of the school, its principal or its teachers and changes single elements in place.
 * A message with `initData` draws the page, a tap sends the element's id to the app, and the
 * answer's `id` leads back to that element. Nothing is kept here but the page itself.
 */
import { onAppMessage, tellApp } from '../../../site/browser/app.ts';
import { principalPage, schoolPage, teacherPage } from './composedPages.ts';
import { draw, onTouch } from './touches.ts';

type Fields = { title: string; name: string; describe: string; [name: string]: string };

const pages: Record<string, (fields: Fields) => string> = {
  mySchool: (fields) => schoolPage(fields.title, fields),
  myMaster: (fields) => principalPage(fields.title, fields),
  myTeacher: (fields) => teachersIn(fields, ''),
  myTeacher2: (fields) => teachersIn(fields, '', '2'),
  myTeacher3: (fields) => teachersIn(fields, '', '2', '3'),
};

/**
 * Each number is the ending of one teacher's field names: '2' reads `name2`, `avatar2` and
 * `intro2`. A field that is missing becomes ''.
 */
const teachersIn = (fields: Fields, ...numbers: string[]) =>
  teacherPage(
    '我的老师',
    numbers.map((number) => ({
      name: fields[`name${number}`] ?? '',
      avatar: fields[`avatar${number}`] ?? '',
      intro: fields[`intro${number}`] ?? '',
    })),
  );

/** Makes an element's `id`, which the app sends back with its answer. `editId` tells the app what the element shows. */
const ownId = (editId: string) => `element ${editId}`;

onTouch(({ id: editId, ...touched }) =>
  tellApp({ ...touched, id: ownId(editId), editId, type: 'source' in touched ? 'image' : 'text' }),
);

onAppMessage(({ initData, id, source, text }) => {
  if (initData) {
    const fields = initData as Fields & { type: string };
    draw(pages[fields.type]?.(fields) ?? '');
  }
  // Builds the id of each element again to compare it: `element name2` finds the one whose
  // `data-id` is `name2`.
  const element = [...document.querySelectorAll<HTMLElement>('[data-id]')].find(
    ({ dataset }) => ownId(dataset.id ?? '') === id,
  );
  if (element instanceof HTMLImageElement && typeof source === 'string') element.src = source;
  else if (element && typeof text === 'string') element.textContent = text;
});
