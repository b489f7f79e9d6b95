/*
 * Draws the pages that the school and its classes fill in, and provides the frame, picture and
 * style that the child's pages use too. Each page function turns stored content into elements
 * through `text` and `picture`, which write the element's id into `data-id`, and `paper` puts them
 * into one article. The ids tie what is shown to what is stored, so changing one here would
 * separate an element from its saved content.
 */
import { escapeHtml } from '../../../site/escapeHtml.ts';
import type { ClassPage, PageElement, SchoolProfile, Teacher } from '../records.ts';

/**
 * Elements by id, each with fields such as `text` and `source`. On the photo wall one entry holds
 * both a child's photo and name, so both get the same `data-id`. The `child` prefix of those keys
 * also keeps the children in order, because `Object.entries` would list keys that are plain
 * integers by number.
 */
type Content = ClassPage['content'];

/**
 * The album's pages that the school and its classes edit, as the album and their editors show them. An element that can be
 * edited has a `data-id`, and a text its greatest length (`data-max`).
 */
export const schoolPage = (title: string, { name, describe, image }: SchoolProfile) =>
  paper('sky', text('1-1', title, 10, 'h1'), [
    picture('1-2', image, '学校照片', 'wide'),
    text('1-3', name, 20, 'h2'),
    text('1-4', describe, 200),
  ]);

/**
 * The prefix 8 is the page's type in the school's settings, although the album draws this page for
 * `tmpType` 10.
 */
export const principalPage = (title: string, { name, describe, avatar }: SchoolProfile) =>
  paper('mint', text('8-1', title, 10, 'h1'), [
    picture('8-2', avatar, '园长照片', 'round'),
    text('8-3', name, 20, 'h2'),
    text('8-4', describe, 200),
  ]);

/** The numbers in the ids of each teacher's photo, name and introduction, such as "2-3" on the page for one teacher. */
const teacherElements = [
  [2, 3, 4],
  [7, 5, 6],
  [8, 9, 10],
];

/**
 * Lays out one card per teacher. `teacherElements` has rows for three teachers; a fourth would
 * find no row, and its photo, name and introduction would all get element number 0.
 */
export function teacherPage(title: string, teachers: readonly Teacher[]) {
  // The prefix depends on the number of teachers: 2 for one, 3 for two, 4 for three. With two
  // teachers, the second has photo "3-7", name "3-5" and introduction "3-6".
  const id = (element = 0) => `${teachers.length + 1}-${element}`;
  const isAlone = teachers.length === 1;
  const cards = teachers.map(({ name, avatar, intro }, index) => {
    const [photoElement, nameElement, introElement] = teacherElements[index] ?? [];
    // A teacher who has the page alone may have 200 characters of introduction, while those who
    // share it have 60 each.
    const words = text(id(nameElement), name, 10, 'h2') + text(id(introElement), intro, isAlone ? 200 : 60);
    return `<section>${picture(id(photoElement), avatar, `老师照片${index + 1}`, 'round')}<div>${words}</div></section>`;
  });
  // Element 1 is the title, which is why the numbers in `teacherElements` begin at 2. The class
  // `alone` stacks the card and enlarges the photo.
  return paper(isAlone ? 'peach alone' : 'peach', text(id(1), title, 10, 'h1'), cards);
}

/** The children of a class, each with a photo and a name. */
export const photoWall = (content: Content) =>
  paper('cream', '<h1>班级照片墙</h1>', [
    `<ul>${Object.entries(content)
      .map(([id, { source, text: name = '' }]) => `<li>${picture(id, source, name, 'round')}${text(id, name, 8)}</li>`)
      .join('')}</ul>`,
  ]);

/** The photo wall before anyone has edited it. */
export const newWall = (children: readonly { id: number; name: string; avatar: string }[]): Content =>
  Object.fromEntries(children.map(({ id, name, avatar }) => [`child${id}`, { text: name, source: avatar }]));

/**
 * Before anything is saved `photo` and `words` are undefined, so the page shows the placeholder
 * and a prompt. An emptied text brings the prompt back too, because of `||`.
 */
export const groupPhoto = ({ photo, words }: Content) =>
  paper('sky', '<h1>班级集体照</h1>', [
    picture('photo', photo?.source, '集体照', 'wide'),
    text('words', words?.text || '写一句话，留住这一刻', 120),
  ]);

export const teachersFilm = ({ film, words }: Content) =>
  paper('peach', '<h1>老师祝福视频</h1>', [filmWithCode(film), text('words', words?.text || '写下老师的祝福', 120)]);

/**
 * Joins finished markup and escapes nothing, so callers pass only strings that are already
 * escaped. An empty part leaves no trace, which lets a page drop a part by passing ''. The article
 * is also the container for the `cqw` sizes of the style: on a paper 670px wide, a heading of
 * 5.6cqw is about 37.5px.
 */
export const paper = (style: string, title: string, parts: string[]) =>
  `<article class="paper ${style}">${title}${parts.join('')}</article>`;

/**
 * `data-max` only states the limit; a longer value is still drawn in full. `tag` goes into the
 * markup as it is and has to be a fixed element name.
 */
const text = (id: string, value: string, maxLength: number, tag = 'p') =>
  `<${tag} data-id="${escapeHtml(id)}" data-max="${maxLength}">${escapeHtml(value)}</${tag}>`;

/** A picture, or a placeholder if there is no `source`. */
export const picture = (id: string, source = '', label: string, shape: string) =>
  `<img class="${shape}" data-id="${escapeHtml(id)}" alt="${escapeHtml(label)}" src="${escapeHtml(source || blank)}">`;

/**
 * The default `{}` lets the page be drawn before there is a film. The url is then empty, and a
 * click on the picture sends nothing to the app. The code to scan appears only if there is one.
 */
const filmWithCode = ({ source, url = '', qrCode }: PageElement = {}) => `
<figure>
  <img class="wide" data-id="film" data-url="${escapeHtml(url)}" alt="祝福视频" src="${escapeHtml(source || blank)}">
  ${qrCode ? `<figcaption><img alt="视频二维码" src="${escapeHtml(qrCode)}">扫一扫，看视频</figcaption>` : ''}
</figure>`;

/**
 * The SVG has to be encoded, because the # of its colours would otherwise begin the fragment of
 * the data URL and cut the picture off. The constant is used only inside functions, so it may
 * stand below them.
 */
const blank = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 100"><path fill="#fff" fill-opacity=".7" d="M0 0h160v100H0z"/><path stroke="#c9b8a8" stroke-width="4" stroke-linecap="round" d="M80 36v28M66 50h28"/></svg>',
)}`;

/** The style of a page. Its proportions are 670 by 948 at any size. */
export const paperStyle = `
  .paper { container-type: inline-size; display: flex; flex-direction: column; align-items: center; aspect-ratio: 670 / 948; box-sizing: border-box; overflow: hidden; color: #5b4a3f; text-align: center; }
  .paper > * { flex: none; box-sizing: border-box; max-width: 86cqw; }
  .paper h1 { margin: 8cqw 0 5cqw; padding: 1.6cqw 7cqw; border-radius: 9cqw; background: #fff; color: #c36c38; font-size: 5.6cqw; line-height: 1.4; box-shadow: 0 1cqw 3cqw #c36c3822; }
  .paper h2 { margin: 3cqw 0 1cqw; color: #c36c38; font-size: 4.8cqw; line-height: 1.4; overflow-wrap: anywhere; }
  .paper p { width: fit-content; max-width: 78cqw; min-height: 0; text-align: left; margin: 3cqw 0 5cqw; color: inherit; font-size: 3.9cqw; line-height: 1.7; white-space: pre-wrap; overflow-wrap: anywhere; }
  .paper > p { flex: 0 1 auto; overflow-y: auto; }
  .paper p[data-max="200"] { margin: 2cqw 0; font-size: 3.3cqw; line-height: 1.5; }
  .paper img { object-fit: cover; border: 1.2cqw solid #fff; box-shadow: 0 1cqw 4cqw #5b4a3f2e; }
  .paper .wide { width: 82cqw; height: 50cqw; border-radius: 4cqw; }
  .paper .round { width: 42cqw; height: 42cqw; border-radius: 50%; }
  .paper section { display: flex; align-items: center; gap: 4cqw; width: 86cqw; margin-bottom: 4cqw; padding: 3cqw; border-radius: 5cqw; background: #ffffffa6; text-align: left; }
  .paper section div { flex: 1; min-width: 0; }
  .paper section p { max-height: 20cqw; margin: 0; overflow-y: auto; font-size: 3.1cqw; line-height: 1.5; }
  .paper section h2 { width: fit-content; margin: 0 0 1cqw; }
  .paper section .round { width: 24cqw; height: 24cqw; }
  .paper.alone section { flex-direction: column; gap: 0; padding: 5cqw 3cqw; text-align: center; }
  .paper.alone section .round { width: 44cqw; height: 44cqw; }
  .paper.alone section h2 { margin: 4cqw auto 1cqw; }
  .paper.alone section p { margin: 2cqw auto; max-height: 48cqw; font-size: 3.4cqw; line-height: 1.55; }
  .paper ul { flex: 1; min-height: 0; display: grid; grid-template-columns: repeat(4, 1fr); align-content: start; gap: 3cqw 2cqw; margin: 0; padding: 1cqw 0 6cqw; overflow-y: auto; list-style: none; }
  .paper li .round { width: 17cqw; height: 17cqw; border-width: .8cqw; }
  .paper li p { margin: 0 auto; font-size: 3.2cqw; line-height: 1.5; }
  .paper figure { margin: 0; }
  .paper figcaption { display: flex; align-items: center; justify-content: center; gap: 3cqw; margin-top: 4cqw; font-size: 3.6cqw; }
  .paper figcaption img { width: 22cqw; height: 22cqw; border-radius: 2cqw; }
  .sky { background: radial-gradient(70% 14% at 16% 100%, #bfe6a8 98%, #0000), radial-gradient(80% 18% at 90% 101%, #d6f0bd 98%, #0000), linear-gradient(#cfeaff, #f3fbff); }
  .mint { background: radial-gradient(70% 12% at 84% 101%, #c5ecd9 98%, #0000), radial-gradient(60% 9% at 10% 101%, #d8f3e4 98%, #0000), linear-gradient(#dcf6ea, #f8fef5); }
  .peach { background: radial-gradient(26% 18% at 98% 1%, #ffe08a 98%, #0000), radial-gradient(90% 11% at 30% 101%, #ffd9c2 98%, #0000), linear-gradient(#ffeadb, #fff9f1); }
  .cream { background: radial-gradient(circle, #ffd98a66 5px, #0000 6px) 0 0 / 12.5% 9%, linear-gradient(#fff4d8, #fffaf0); }`;
