/*
 * Draws the pages about one child as HTML strings, from the cover to the records of each theme.
 * Most are put together from `heading`, `words` and `picture` and framed by `paper`, the last two
 * helpers being shared between pages. Values from the archive are escaped where they enter the
 * markup, and content that is missing gives a placeholder or a hint instead of an error.
 */
import { escapeHtml } from '../../../site/escapeHtml.ts';
import type { AlbumPage, RecordMedia } from '../records.ts';
import { paper, picture } from './composedPages.ts';

/**
 * Picks the kinds of page by their number: `Kind<8>` is the theme page, and `Kind<5 | 6>` covers
 * both message pages.
 */
type Kind<Type extends AlbumPage['tmpType']> = Extract<AlbumPage, { tmpType: Type }>;

// The album's pages that are only about the child.

export const cover = ({ cover: picture, studentName, className, semesterName }: Kind<0>) => `
<article class="paper cover" style="background-image: url('${escapeHtml(encodeURI(picture))}')">
  <div><h1>成长档案</h1><h2>${escapeHtml(studentName)}</h2><p>${escapeHtml(`${className} · ${semesterName}`)}</p></div>
</article>`;

/**
 * The labels are fixed text and need no escaping. A value that is missing or empty shows as a
 * dash, and 岁 is added only if there is an age.
 */
export const profile = ({ title, content }: Kind<3>) =>
  paper('mint', heading(title), [
    picture('avatar', content?.avatar, '孩子的照片', 'round'),
    `<dl>${Object.entries({
      姓名: content?.name,
      年龄: content?.age && `${content.age}岁`,
      性别: content?.gender,
      班级: content?.class,
    })
      .map(([name, value]) => `<dt>${name}</dt><dd>${escapeHtml(value || '—')}</dd>`)
      .join('')}</dl>`,
  ]);

/** A page that nobody has written yet. */
export const unwritten = (title: string, hint: string) =>
  paper('peach title', heading(title), [words(undefined, hint)]);

/**
 * Only an image that is exactly an empty string selects the continued form. Missing content gives
 * `undefined` instead, and so gets the placeholder picture and the hint.
 */
export const family = ({ title, content }: Kind<4>) =>
  paper(
    'peach',
    heading(title),
    content?.image === ''
      ? [`<blockquote>${words(content.describe, '')}</blockquote>`] // continued from the page before
      : [picture('image', content?.image, '全家福', 'wide'), words(content?.describe, '还没有写下家人的故事')],
  );

export const message = ({ tmpType, title, content }: Kind<5 | 6>) =>
  paper(tmpType === 5 ? 'peach' : 'sky', heading(title), [
    `<blockquote>${words(content?.message, tmpType === 5 ? '爸爸妈妈的话，等你来写' : '老师的话，等老师来写')}</blockquote>`,
  ]);

/** The ratings, or on the next page the comment. */
export const report = ({ title, subjects, comment }: Kind<7>) =>
  paper('mint', heading(title), [
    ...subjects.map(
      ({ name, topics }) => `<table><caption>${escapeHtml(name)}</caption>${topics.map(rating).join('')}</table>`,
    ),
    comment && `<blockquote><h2>老师评价</h2>${words(comment, '')}</blockquote>`,
    subjects.length > 0 || comment ? '' : words(undefined, '老师还没有评价'),
  ]);

/**
 * A score of 3 draws ★★★ and 0 leaves the cell empty; a negative score would make `repeat` throw.
 * The label gives the option in words for screen readers.
 */
const rating = ({ name, option, score }: Kind<7>['subjects'][number]['topics'][number]) =>
  `<tr><td>${escapeHtml(name)}</td><td aria-label="${escapeHtml(option)}">${'★'.repeat(score)}</td></tr>`;

/** The title page of a theme, or a page of its records. */
export function themePage({ title, intro, parts, recordId, themeId }: Kind<8>) {
  // The colour follows the id, not the position, so sorting doesn't change it: 20,001,011 % 4 = 3
  // gives `peach`, and the next id gives `cream`.
  const style = styles[Number(themeId) % styles.length];
  if (parts.length === 0) {
    // A long intro gets the smaller type of `dense` to fit the page.
    const size = intro.length > 200 ? 'title dense' : 'title';
    return paper(`${style} ${size}`, heading(title), [words(intro, '')]);
  }
  // `recordId` runs parallel to `parts`; a part without an id gets an empty `data-record`, which
  // the browser script doesn't treat as picked. Empty titles, dates and texts print nothing.
  return paper(
    `${style} records`,
    '',
    parts.map(
      (part, index) => `
<section data-record="${recordId[index] ?? ''}">
  ${part.title && `<h2>${escapeHtml(part.title)}</h2>`}
  ${part.date && `<small>${escapeHtml(`${part.date} · ${part.author}`)}</small>`}
  ${part.content && words(part.content, '')}
  ${part.media.length > 0 ? `<div class="files">${part.media.map(file).join('')}</div>` : ''}
</section>`,
    ),
  );
}

/**
 * Each name must be a class in `paperStyle`.
 */
const styles = ['cream', 'mint', 'sky', 'peach'];

/**
 * Audio plays in the page itself. A video is only a button with its cover, and its `data-url` is
 * what the browser script sends to the app to be played.
 */
function file({ resourceType, url, cover }: RecordMedia) {
  const address = escapeHtml(url);
  if (resourceType === 3) return `<audio controls src="${address}"></audio>`;
  if (resourceType === 1) return `<img alt="照片" loading="lazy" src="${address}">`;
  return `<button data-url="${address}" aria-label="播放视频"><img alt="" src="${escapeHtml(cover)}"></button>`;
}

const heading = (title: string) => `<h1>${escapeHtml(title)}</h1>`;

/**
 * Only `text` is escaped, so `missing` must be fixed text from the code. An empty text counts as
 * missing.
 */
const words = (text: string | undefined, missing: string) =>
  text ? `<p>${escapeHtml(text)}</p>` : `<p class="missing">${missing}</p>`;
