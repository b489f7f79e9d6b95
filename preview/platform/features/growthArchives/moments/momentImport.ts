/*
 * Staff routes that copy a class moment into children's albums and report who already has it. The
 * copy is a record whose `momentId` points back to the moment, and the three queries find it by
 * that number through `holders`, which looks in the albums of the running semester. The import
 * picks a theme for each child with `themeFor`, then adds or extends the record and marks the
 * album as changed.
 */
import { userIdOf } from '../../../core/account.ts';
import { id, list, read } from '../../../core/fields.ts';
import { pageOf } from '../../../core/paging.ts';
import { refuse } from '../../../core/reply.ts';
import { staffRoute } from '../../../core/router.ts';
import type { World } from '../../../core/world.ts';
import type { Student } from '../../../school/records.ts';
import { allClasses, enrolled, findStudent } from '../../../school/school.ts';
import { findMoment } from '../../moments/moments.ts';
import type { ClassMoment } from '../../moments/records.ts';
import { mediaField } from '../album/archiveRecords.ts';
import { archiveOf, classSettings, growthArchives, markChanged } from '../growthArchives.ts';
import type { Theme } from '../records.ts';
import { runningSemester } from '../semesters.ts';

/** Importing a class moment into many albums at once. */
export const momentImportRoutes = [
  staffRoute('post', '/v1/archives/growthRecord/recordBatchAdd', (call) => {
    const { world, user } = call;
    const { actionId, studentId, archivesMedia } = read(call.body, {
      actionId: id('动态'),
      studentId: list('孩子', id('孩子')),
      archivesMedia: mediaField,
    });
    // Text, time and labels come from the moment, but the files come from the body, so the record
    // holds what was sent and not what the moment has.
    const { id: momentId, title, content, time, labelIds } = findMoment(call, actionId);
    // Checks all children first: the moment is added to every album or to none.
    const targets = studentId.map((one) => {
      const student = findStudent(world, one);
      // The theme is looked up in the child's own class, so one request can reach children of
      // several classes. The refusal comes when a class has no themes at all.
      const theme = themeFor(world, { classId: student.classId, labelIds }) ?? refuse(400, '请先为班级添加主题');
      return { archive: archiveOf(world, runningSemester(world).id, student), themeId: theme.id };
    });
    for (const { archive, themeId } of targets) {
      const existing = archive.records.find((one) => one.momentId === momentId);
      if (existing) {
        // Importing again keeps the record's text and theme and adds only files whose `url` it
        // lacks: with a.jpg there and a.jpg and b.jpg sent, b.jpg is added. A child named twice in
        // one request likewise gets one record, since the second pass finds that of the first.
        existing.media.push(...archivesMedia.filter(({ url }) => existing.media.every((one) => one.url !== url)));
      } else {
        const momentFields = { title: (title || '班级动态').slice(0, 15), content, time, momentId };
        const author = { staffId: userIdOf(user) };
        // `media` is copied for each record because a later import pushes into it. With a shared
        // array, the files added for one child would turn up in the other albums too.
        archive.records.push({
          id: growthArchives(world).nextId(),
          themeId,
          author,
          ...momentFields,
          media: [...archivesMedia],
        });
      }
      markChanged(world, archive);
    }
  }),

  staffRoute('get', '/v1/archives/actions/actionsHasPutStuList', ({ world, query }) => {
    const { momentId } = read(query, { momentId: id('动态') });
    return { stuList: holders(world, momentId).map(({ student }) => student.id) };
  }),
  staffRoute('get', '/v1/archives/actions/actionsPutGrowthRecordInfo', (call) => {
    const { actionId } = read(call.query, { actionId: id('动态') });
    const { id: momentId, classId } = findMoment(call, actionId);
    const holdersOfMoment = holders(call.world, momentId);
    // Compares the objects themselves, so it relies on `enrolled` giving the same student objects
    // here as in `holders`.
    const isHolder = (student: Student) => holdersOfMoment.some((one) => one.student === student);
    const missing = enrolled(call.world)
      .filter((student) => student.classId === classId && !isHolder(student))
      .map((student) => ({ student, images: [] }));
    // The two lists differ in scope: `missing` covers the moment's class, while the holders can be
    // from other classes too. The two numbers therefore needn't add up to the size of the class.
    return {
      data: {
        ...{ notPutNum: missing.length, notPutList: byClass(call.world, missing) },
        ...{ alreadyPutNum: holdersOfMoment.length, alreadyPutList: byClass(call.world, holdersOfMoment) },
      },
    };
  }),
  staffRoute('get', '/v1/archives/actions/actionsPutGrowthRecordImages', ({ world, query }) => {
    const { actionId, studentId, limit } = read(query, {
      actionId: id('动态'),
      studentId: id('孩子'),
      limit: id('条数'),
    });
    // The moment isn't looked up here, so an unknown one gives an empty list, as does a child who
    // doesn't have it.
    const images = holders(world, actionId).find(({ student }) => student.id === studentId)?.images ?? [];
    return { data: pageOf(images, query, limit).list };
  }),
];

/** The theme of the child's class that shares a label with the moment, or else the first theme. */
export function themeFor(
  world: World,
  { classId, labelIds }: Pick<ClassMoment, 'classId' | 'labelIds'>,
): Theme | undefined {
  const { themes } = classSettings(world, runningSemester(world).id, classId);
  // The order of the themes decides, not that of the labels: for themes with labels [13], [1, 11]
  // and [2], a moment with [2, 11] gets the second. The result is undefined only if the class has
  // no themes.
  return themes.find((theme) => theme.labelIds.some((one) => labelIds.includes(one))) ?? themes[0];
}

type Holder = { student: Student; images: { url: string }[] };

/** The children who have a moment in their albums, with its pictures there. */
const holders = (world: World, momentId: number): Holder[] =>
  enrolled(world).flatMap((student) => {
    // `archiveOf` makes and stores an album for a child who has none, so even the queries can add
    // empty albums.
    const { records } = archiveOf(world, runningSemester(world).id, student);
    const found = records.find((one) => one.momentId === momentId);
    const images = found?.media.filter(({ resourceType }) => resourceType === 1).map(({ url }) => ({ url })) ?? [];
    // A child whose record has no pictures still counts as a holder, with an empty `images`; one
    // without the record is dropped by `flatMap`.
    return found ? [{ student, images }] : [];
  });

const byClass = (world: World, all: Holder[]) =>
  allClasses(world).flatMap(({ id: classId, name: deptName }) => {
    const studentList = all
      .filter(({ student }) => student.classId === classId)
      .map(({ student: { id: studentId, name, avatar }, images }) => ({
        ...{ studentId, name, avatar },
        imagesNum: images.length,
      }));
    // Classes without a child in the list are left out.
    return studentList.length > 0 ? [{ deptName, studentList }] : [];
  });
