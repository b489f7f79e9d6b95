/*
 * Serves the API that reads, adds, changes and deletes the records of an album. An id may also
 * belong to a single page, so reading and editing ask findSinglePage first and turn to
 * archive.records only if it finds none; adding and deleting deal with records alone. formOf turns
 * a request body into a record's fields, and ownRecord decides who may change an existing one.
 * Every change ends with markChanged.
 */
import { userIdOf } from '../../../core/account.ts';
import { moment } from '../../../core/calendar.ts';
import { dateTime, id, list, number, oneOf, optional, read, record, text } from '../../../core/fields.ts';
import { refuse } from '../../../core/reply.ts';
import { type Asker, route } from '../../../core/router.ts';
import { findMoment } from '../../moments/moments.ts';
import {
  classOfArchive,
  classSettings,
  findArchive,
  findArchiveToChange,
  growthArchives,
  markChanged,
} from '../growthArchives.ts';
import { type Archive, FAMILY_THEME, type ThemeRecord } from '../records.ts';
import { findSinglePage } from './singlePages.ts';

/** The records of an album. The app reads and changes its single pages as records, too. */
export const archiveRecordRoutes = [
  route('get', '/v1/archives/growthRecord/recordInfo', (call) => {
    const archive = findArchive(call, call.query);
    const { recordId } = read(call.query, recordField);
    const single = findSinglePage(archive, recordId);
    if (single) return { recordInfo: single.shown() };
    const { themeId, title, content, time, momentId, media } = findRecord(archive, recordId);
    return {
      recordInfo: {
        ...{ title, content, createTime: moment(time).format('YYYY-MM-DD HH:mm:ss') },
        type: themeId === FAMILY_THEME ? 9 : 8,
        ...{ directoryId: themeId, sourceId: String(momentId), archivesMedia: media },
      },
    };
  }),

  route('post', '/v1/archives/growthRecord/recordAdd', (call) => {
    const archive = findArchiveToChange(call, call.body);
    const { user, world } = call;
    // The key tells later who wrote the record: ownRecord looks for parentId to decide whether
    // parents may change it.
    const author =
      user.app === 'teacher' ? { staffId: userIdOf(user) } : { parentId: userIdOf(user), studentId: archive.studentId };
    // formOf runs before the push, so a refused body leaves the archive as it was.
    const added = { id: growthArchives(world).nextId(), author, ...formOf(call, archive) };
    archive.records.push(added);
    markChanged(world, archive);
    return { recordId: added.id };
  }),

  route('patch', '/v1/archives/growthRecord/recordEdit', (call) => {
    const archive = findArchiveToChange(call, call.body);
    const { recordId } = read(call.body, recordField);
    const single = findSinglePage(archive, recordId);
    if (single) single.write(call);
    else {
      const found = ownRecord(call, archive, recordId);
      // formOf returns neither id nor author, so both survive an edit, even when staff change a
      // parent's record.
      Object.assign(found, formOf(call, archive, found));
    }
    markChanged(call.world, archive);
  }),

  route('delete', '/v1/archives/growthRecord/recordDel', (call) => {
    const archive = findArchiveToChange(call, call.query);
    const { recordId } = read(call.query, recordField);
    // ownRecord refuses an unknown or forbidden record before splice runs, so the index is never
    // -1.
    archive.records.splice(archive.records.indexOf(ownRecord(call, archive, recordId)), 1);
    markChanged(call.world, archive);
  }),
];

const recordField = { recordId: id('记录') };

/** The files that come with a record. */
export const mediaField = optional(
  list(
    '附件',
    record({
      resourceType: oneOf('附件类型', [1, 2, 3]),
      url: text('附件'),
      fileSize: optional(number('附件大小', 0), 0),
      cover: optional(text('封面'), ''),
      sourceId: optional(text('动态'), ''),
    }),
  ),
  [],
);

const findRecord = ({ records }: Archive, recordId: number): ThemeRecord =>
  records.find((one) => one.id === recordId) ?? refuse(404, '该记录不存在或已删除');

/** Finds a record to change. Staff can change all records, parents only those by parents. */
function ownRecord({ user }: Asker, archive: Archive, recordId: number): ThemeRecord {
  const found = findRecord(archive, recordId);
  return user.app === 'teacher' || 'parentId' in found.author ? found : refuse(403, '此页面内容由老师修改');
}

/**
 * Reads the fields of a record for adding and for editing. An edit replaces them all: content or
 * files left out of the body become empty instead of keeping their old values. The record before
 * the edit matters only for the theme.
 */
function formOf(call: Asker & { body: unknown }, archive: Archive, before?: ThemeRecord) {
  const { directoryId, source, sourceId, sourceCreateTime, archivesMedia, ...content } = read(call.body, {
    directoryId: optional(id('主题')),
    source: oneOf('来源', [1, 2]),
    sourceId: optional(id('动态'), 0),
    sourceCreateTime: dateTime('记录时间'),
    title: text('标题', 15),
    content: optional(text('内容', 1000), ''),
    archivesMedia: mediaField,
  });
  // The rest in content holds title and content under their own names. A momentId of 0 means that
  // no moment is linked; with source 1 a sourceId that was sent is ignored.
  return {
    ...content,
    themeId: themeOf(call, archive, directoryId, before),
    time: moment(sourceCreateTime).unix(),
    momentId: source === 2 ? findMoment(call, sourceId).id : 0,
    media: archivesMedia,
  };
}

/** The theme of a record. What parents write has its own chapter; staff choose one of the class's themes. */
function themeOf({ user, world }: Asker, archive: Archive, themeId?: number, before?: ThemeRecord): number {
  // A directoryId sent by a parent has no effect: a new record goes to the family's chapter, and
  // an edited one stays where it is.
  if (user.app === 'parent') return before?.themeId ?? FAMILY_THEME;
  const { themes } = classSettings(world, archive.semesterId, classOfArchive(world, archive));
  // The theme that the record already has is accepted even if the class no longer offers it, so
  // staff can still correct the text. When a new record comes without a theme, both sides are
  // undefined and this is true, which is why the next line tests themeId as well.
  const isOffered = themeId === before?.themeId || themes.some(({ id }) => id === themeId);
  return themeId && isOffered ? themeId : refuse(400, themeId ? '该主题不存在或已删除' : '请选择主题');
}
