/*
 * Renders an archive as a web page, with one `section` for each page of the album. `albumPage`
 * finds the archive, has its pages laid out and passes each through `section`, which puts the
 * drawing of `draw` beside the data of `stateOf`. The album's browser script reads the labels,
 * `data-state` and `data-history` from this markup, so both sides must change together.
 */
import { refuse } from '../../../core/reply.ts';
import type { PlatformRequest } from '../../../core/request.ts';
import type { World } from '../../../core/world.ts';
import { escapeHtml } from '../../../site/escapeHtml.ts';
import { scriptTag, sitePage } from '../../../site/page.ts';
import { albumPages } from '../album/pages.ts';
import { growthArchives } from '../growthArchives.ts';
import type { AlbumPage } from '../records.ts';
import { runningSemester } from '../semesters.ts';
import { albumStyle } from './albumStyle.ts';
import { cover, family, message, profile, report, themePage, unwritten } from './childPages.ts';
import { groupPhoto, photoWall, principalPage, schoolPage, teacherPage, teachersFilm } from './composedPages.ts';

/** A child's album, for the app and for everyone who has its link. */
export function albumPage(world: World, query: PlatformRequest['query']) {
  // A missing or malformed id becomes `NaN`, which ends in the 404 of `findAlbum`.
  const archive = findAlbum(world, Number(query.archivesId));
  const pages = albumPages(world, archive);
  const isHistory = archive.semesterId !== runningSemester(world).id;
  return sitePage(
    world,
    '成长档案',
    `<style>${albumStyle}</style>
<main data-history="${isHistory}">${pages.map(section).join('')}</main>
<footer><button aria-label="上一页">‹</button><output></output><button aria-label="下一页">›</button></footer>
<dialog aria-label="目录"><h1>目录</h1><ol></ol></dialog>
${scriptTag(world, 'growthArchives/album')}`,
  );
}

/** The id of the sample album that the app shows: an album of the earlier semester. */
const SAMPLE = 1;

function findAlbum(world: World, id: number) {
  const { archives } = growthArchives(world);
  // An archive that really has the sample's id comes first; otherwise that id gets the first
  // archive in the map. Other unknown ids are refused.
  return archives.get(id) ?? (id === SAMPLE ? [...archives.values()][0] : undefined) ?? refuse(404, '该档案不存在');
}

/**
 * The JSON is escaped so that its quotes don't end the attribute; the browser undoes this before
 * the script parses it. The result of `draw` is inserted as markup, so the drawing functions have
 * to escape their own values.
 */
const section = (page: AlbumPage) =>
  `<section aria-label="${escapeHtml(page.title)}" data-state="${escapeHtml(JSON.stringify(stateOf(page)))}">${draw(page)}</section>`;

/** The data that the app gets about a page. It ignores the number 0, so the cover has 9, which is no kind of page. */
function stateOf(page: AlbumPage) {
  const tmpType = page.tmpType || 9;
  if (page.tmpType === 8) {
    const { recordId, themeId, editType } = page;
    // An `editType` of 0 is sent as 1, since the app would ignore the 0.
    return { tmpType, recordId, themeId, editType: editType || 1 };
  }
  return 'recordId' in page ? { tmpType, recordId: page.recordId } : { tmpType };
}

function draw(page: AlbumPage) {
  const { title } = page;
  // Each case narrows `page` to its own kind, which gives the drawing function the right fields.
  // School, principal and teachers fall back to a hint while nothing is written.
  switch (page.tmpType) {
    case 0:
      return cover(page);
    case 1:
      return page.profile ? schoolPage(title, page.profile) : unwritten(title, '园长还没有介绍学校');
    case 10:
      return page.profile ? principalPage(title, page.profile) : unwritten(title, '园长还没有介绍自己');
    case 2:
      return page.teachers.length > 0 ? teacherPage(title, page.teachers) : unwritten(title, '老师还没有介绍自己');
    case 3:
      return profile(page);
    case 4:
      return family(page);
    case 5:
    case 6:
      return message(page);
    case 7:
      return report(page);
    case 8:
      return themePage(page);
    case 11:
      return photoWall(page.content);
    case 12:
      return groupPhoto(page.content);
    case 13:
      return teachersFilm(page.content);
  }
}
