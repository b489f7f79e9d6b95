/*
 * Lets a user browse the class moments for one album and see which of them it already holds. Both
 * moment routes go through `findArchive`, which refuses users who may not see the child, and
 * describe their results with `describeMoment`. The theme shown comes from the same `themeFor`
 * that the import uses. A further route, for staff, lists the people by whom the moments can be
 * filtered.
 */
import { id, optional, read, text } from '../../../core/fields.ts';
import { type Asker, route, staffRoute } from '../../../core/router.ts';
import { findStudent, school, teachersOf } from '../../../school/school.ts';
import { activityOf } from '../../faceAlbum/album.ts';
import { classMoments, findMoment } from '../../moments/moments.ts';
import type { ClassMoment } from '../../moments/records.ts';
import { findArchive } from '../growthArchives.ts';
import type { Archive } from '../records.ts';
import { themeFor } from './momentImport.ts';

const PAGE = 10;

/** Class moments that can be imported into a child's album. */
export const archiveMomentRoutes = [
  route('get', '/v1/archives/actions/actionsList', (call) => {
    const archive = findArchive(call, call.query);
    // An album doesn't store its class, so this is the child's present one, also for an album of
    // the earlier semester.
    const { classId } = findStudent(call.world, archive.studentId);
    const { keyWords, releaseUserId, labelId, lastId, listType } = read(call.query, {
      keyWords: optional(text('关键字'), ''),
      releaseUserId: optional(id('发布人')),
      labelId: optional(text('标签'), ''),
      lastId: optional(id('动态'), 0),
      listType: optional(id('类型'), 0),
    });
    // "3,12" becomes [3, 12]. An empty text must become an empty list, which means no filter;
    // without `filter(Boolean)` it would become [0].
    const labelIds = labelId.split(',').filter(Boolean).map(Number);
    const isFound = ({ author, title, content, media, ...moment }: ClassMoment) =>
      moment.classId === classId &&
      moment.status === 1 &&
      (title + content).includes(keyWords) &&
      (!releaseUserId || ('staffId' in author && author.staffId === releaseUserId)) &&
      (labelIds.length === 0 || labelIds.some((one) => moment.labelIds.includes(one))) &&
      (listType === 0 || media.some(({ studentIds }) => studentIds.includes(archive.studentId)));
    const found = classMoments(call.world).moments.filter(isFound);
    // `lastId` is the last moment the caller has: found at index 9, it makes the page start at 10.
    // If it isn't among the results, as with the default 0, `findIndex` gives -1 and the first
    // page is returned.
    const start = found.findIndex((one) => one.id === lastId) + 1;
    return { actionsInfo: found.slice(start, start + PAGE).map((one) => describeMoment(call, one, archive)) };
  }),
  route('get', '/v1/archives/actions/actionsInfo', (call) => {
    const { actionId } = read(call.query, { actionId: id('动态') });
    return { actionsInfo: describeMoment(call, findMoment(call, actionId), findArchive(call, call.query)) };
  }),
  staffRoute('get', '/v1/archives/actions/staffList', ({ world, query }) => {
    const { deptId } = read(query, { deptId: optional(id('班级')) });
    const staff = deptId ? teachersOf(world, deptId) : [...school(world).staff.values()];
    return { staffInfo: staff.map(({ id: staffId, name }) => ({ staffId, name })) };
  }),
];

/**
 * `directoryId` is the theme from the moment's class in the running semester, whichever semester
 * the album belongs to; it is undefined if that class has no themes.
 */
const describeMoment = ({ world }: Asker, moment: ClassMoment, archive: Archive) => ({
  ...activityOf(world, moment, archive.studentId),
  directoryId: themeFor(world, moment)?.id,
  hasImport: archive.records.some(({ momentId }) => momentId === moment.id) ? 1 : 0,
});
